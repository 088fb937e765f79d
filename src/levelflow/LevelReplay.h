#pragma once

#include "levelflow/EndLessLevels.h"

// Begins the player's level anew in the level's scene.
struct LevelReplay : EndLessLevels
{
    static void InitSellectGamePlay(); // on a new floor, from the popup before the level on
};
