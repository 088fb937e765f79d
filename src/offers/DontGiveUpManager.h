#pragma once

#include "store/TableStore.h"

// The rules of Don't Give Up, which comes after lost levels and brings what would have helped.
class DontGiveUpManager
{
public:
    static inline int typeLose = 0; // why the last level was lost

    static StoreItemData data(); // with the extra rewards for the last loss
    static bool CanShowButton();
    static bool CanAutoShowPopup(); // a yes starts the time anew
    static int GetTimeCountDown();
    static void SaveData(); // it was bought
};
