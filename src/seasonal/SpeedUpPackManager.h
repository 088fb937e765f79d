#pragma once

#include "store/TableStore.h"

// Season points for money, for the last days of a season.
class SpeedUpPackManager
{
public:
    static StoreItemData data();
    static bool CanShowButton();
    static void AddOffer(); // to what is sold
};
