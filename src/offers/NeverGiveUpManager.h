#pragma once

#include "store/TableStore.h"

// The rules of Never Give Up, which ends when the player loses levels and Don't Give Up comes.
class NeverGiveUpManager
{
public:
    static StoreItemData data();
    static bool CanShowButton(); // its first yes starts the time
    static bool CanAutoShowPopup() { return false; }
    static int GetTimeCountDown();
    static void SaveData(); // it was bought
};
