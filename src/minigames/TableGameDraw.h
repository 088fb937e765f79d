#pragma once

#include "foundation/GameRewardItem.h"
#include "foundation/TableFiles.h"

// A draw-a-line level.
struct ItemGameDraw
{
    int ID = 0;
    std::vector<int> RewardID, RewardNum;
    int LevelUnlock = 0;
    std::string MapUnlock;

    std::vector<GameRewardItem> Rewards; // built from the two lists

    void Complete() { Rewards = RewardsOf(RewardID, RewardNum); }
};
FIELDS(ItemGameDraw, ID, RewardID, RewardNum, LevelUnlock, MapUnlock)

// The draw-a-line levels.
struct TableGameDraw
{
    static constexpr const char* TABLE_NAME = "MiniGameDraw";

    std::vector<ItemGameDraw> datas; // in the order of the file

    static TableGameDraw LoadLocalCfg();
};
