#pragma once

#include "foundation/GameRewardItem.h"

// The box that enough keys open.
class KeyBox
{
public:
    static int Goal(); // keys for the next one; 0 where there are none
    static bool IsFull();

    // Pays it, and takes the keys. Whoever takes it has it: what is shown of it comes afterwards.
    static std::vector<GameRewardItem> Take();
};
