#pragma once

#include "foundation/NotBuilt.h"

// The rules of the piggy bank, which fills with gems at every won level.
class PiggyBankManager
{
public:
    static inline int GemCurrent = 0; // gems in it before the level that was won last

    static bool CanShowButtonGamewin() { return false; }
    static int Gem() { return 0; }
    static bool IsFull() { return false; } // GemCurrent is the most that it holds
    static void AddGem() { NotBuilt("the piggy bank"); }
    static void ResetDataPurchased() { NotBuilt("the piggy bank"); }
    static void ResetData() { NotBuilt("the piggy bank"); }
};
