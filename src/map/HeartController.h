#pragma once

#include "foundation/NotBuilt.h"

// The player's lives: how many there can be, when the next one comes back, and unlimited ones.
class HeartController
{
public:
    static int GetMaxHeart()
    {
        NotBuilt("lives");
        return 5;
    }
};
