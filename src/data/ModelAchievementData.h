#pragma once

#include "core/Fields.h"

// The player's progress in one achievement.
struct ModelAchievementData
{
    int id = 0;
    int sc = 0; // what was counted so far
    int lv = 0; // levels claimed
    int re = 0; // the level last announced, counted from 1
};
FIELDS(ModelAchievementData, id, sc, lv, re)
