#pragma once

#include "foundation/TableFiles.h"

// The rules of the season pass.
struct SeasonPassData
{
    int ID = 0;
    int MinPoint = 0, MaxPoint = 0;         // season points of a won level, MaxPoint itself excluded
    int GemNextLevel = 0, LevelNextGem = 0; // levels for gems
    int LevelNext_buy = 0, CountdownSSP = 0;
    int UnlockDailyQuest = 0; // seconds before the end from which the tasks are open
    int NumAdsOneTask = 0;
    int UnlockBonusPoint = 0; // seconds before the end
    std::string Key_I2;
    int RewardSkin = 0;
    int MaxRankFree = 0, MaxRankGold = 0;
};
FIELDS(SeasonPassData, ID, MinPoint, MaxPoint, GemNextLevel, LevelNextGem, LevelNext_buy, CountdownSSP,
       UnlockDailyQuest, NumAdsOneTask, UnlockBonusPoint, Key_I2, RewardSkin, MaxRankFree, MaxRankGold)

// Only the first row counts.
struct TableSeasonPass
{
    static constexpr const char* TABLE_NAME = "SeasonPass";

    std::vector<SeasonPassData> datas; // in the order of the file

    static TableSeasonPass LoadLocalCfg();
};
