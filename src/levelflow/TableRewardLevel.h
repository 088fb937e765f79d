#pragma once

#include "foundation/GameRewardItem.h"
#include "foundation/TableFiles.h"

// What a win pays at one difficulty.
struct ItemRewardLevel
{
    int ID = 0;
    std::vector<int> ListIDreward, NunReward;

    std::vector<GameRewardItem> Rewards; // built from the two lists

    void Complete() { Rewards = RewardsOf(ListIDreward, NunReward); }
};
FIELDS(ItemRewardLevel, ID, ListIDreward, NunReward)

// What a win pays: the first row at difficulty 1 and in endless levels.
struct TableRewardLevel
{
    static constexpr const char* TABLE_NAME = "Reward_Difficult_Level";

    std::vector<ItemRewardLevel> datas; // in the order of the file

    static TableRewardLevel LoadLocalCfg();
};
