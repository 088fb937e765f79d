#pragma once

#include "store/TableStore.h"

// The rules of the Starter Pack, which comes once in each hospital.
class StarterPackManager
{
public:
    static StoreItemData data();
    static bool CanShowButton(); // its first yes starts the time
    static bool CanAutoShowPopup();
    static int GetTimeCountDown();
    static void SaveData(); // it was bought
    static void ResetData();

    static bool RanOut(); // unbought
};
