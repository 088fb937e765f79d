#pragma once

#include "store/TableStore.h"

// The rules of the Special Offer, for whoever bought the Great Deals of the third group.
class SpecialOfferManager
{
public:
    static StoreItemData data();
    static bool CanShowButton(); // its first yes starts the time
    static bool CanAutoShowPopup();
    static int GetTimeCountDown();
    static void SaveData(); // it was bought
    static void ResetData();
};
