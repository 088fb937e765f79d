#pragma once

#include "store/TableStore.h"

// The rules of New Beginning, which follows the Starter Pack.
class NewBeginningManager
{
public:
    static StoreItemData data();
    static bool CanShowButton(); // its first yes starts the time
    static bool CanAutoShowPopup();
    static int GetTimeCountDown();
    static void SaveData(); // it was bought
    static void ResetData();
};
