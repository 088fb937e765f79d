#pragma once

#include "foundation/NotBuilt.h"

// Leads to the mini-games.
class SelectMiniGameController
{
public:
    static void UpdateKeyMinigame() { NotBuilt("mini-games"); } // marks those played in older versions
};
