#pragma once

#include "foundation/TableFiles.h"

// An achievement with a reward for each level.
struct AchievementItemData
{
    int ID = 0;
    std::string Content;
    std::vector<int> ListLevel; // what to reach, for number 20 in seconds
    std::vector<int> ListGemReward;
    int MaxLevel = 0;

    float percentDone = 0; // by which the book sorts
};
FIELDS(AchievementItemData, ID, Content, ListLevel, ListGemReward, MaxLevel)

// The achievements.
struct TableAchievement
{
    static constexpr const char* TABLE_NAME = "Achievement";

    std::vector<AchievementItemData> datas; // in the order of the file

    static TableAchievement LoadLocalCfg();
};
