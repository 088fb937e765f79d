#pragma once

#include "foundation/NotBuilt.h"

// Fetches the packs that the player will soon need, and offers mini-games in place of some levels.
class MapPacks
{
public:
    static void CanDownNextHos() { NotBuilt("packs of later hospitals"); }
    static void CanDownLoadFashion() { NotBuilt("the pack of outfits"); }
    static void CanDownDecorUI() { NotBuilt("decoration by season"); }

    static bool CheckUnlockMiniGame() { return false; }
};
