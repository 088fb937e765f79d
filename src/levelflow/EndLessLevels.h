#pragma once

#include "foundation/NotBuilt.h"

// What comes after the last level of a hospital.
struct EndLessLevels
{
    // How far the player has come there decides on the level.
    static void SetInforEndLessLevel() { NotBuilt("endless levels"); }
};
