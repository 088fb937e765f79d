#pragma once

#include "foundation/TableFiles.h"

// The pace and the chances of the lane runner. Shares are in percent.
struct ItemMiniGameRun
{
    int maxRank = 0;
    float speedBackground = 0, speedWay = 0, speedItem = 0, durationSpawnItem = 0;
    float percentDifficultType1 = 0, percentDifficultType2 = 0;
    int maxItemDie = 0, maxItemReward = 0;
    int rewardCoin = 0, rewardHeart = 0;
    float percentDie = 0, percentPoint = 0, percentGem = 0, percentCoin = 0, percentBoostGP = 0,
          percentBoostMiniGame = 0;
    float timeBoost = 0, totalTime = 0;
    int gemRetry = 0, rewardPointLose = 0;
};
FIELDS(ItemMiniGameRun, maxRank, speedBackground, speedWay, speedItem, durationSpawnItem, percentDifficultType1,
       percentDifficultType2, maxItemDie, maxItemReward, rewardCoin, rewardHeart, percentDie, percentPoint, percentGem,
       percentCoin, percentBoostGP, percentBoostMiniGame, timeBoost, totalTime, gemRetry, rewardPointLose)

// Only the first row counts.
struct TableItemMiniGameRun
{
    static constexpr const char* TABLE_NAME = "MiniGameRun";

    std::vector<ItemMiniGameRun> datas; // in the order of the file

    static TableItemMiniGameRun LoadLocalCfg();
};
