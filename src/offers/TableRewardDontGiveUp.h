#pragma once

#include "foundation/GameRewardItem.h"
#include "foundation/TableFiles.h"

// What the Don't Give Up pack adds for one kind of loss.
struct ItemRewardDontGiveUp
{
    int ID = 0;
    std::vector<int> ListIDReward, NumReward;

    std::vector<GameRewardItem> Rewards; // built from the two lists

    void Complete() { Rewards = RewardsOf(ListIDReward, NumReward); }
};
FIELDS(ItemRewardDontGiveUp, ID, ListIDReward, NumReward)

// One row for each kind of loss.
struct TableRewardDontGiveUp
{
    static constexpr const char* TABLE_NAME = "Reward_DontGiveUp";

    std::vector<ItemRewardDontGiveUp> datas; // in the order of the file

    static TableRewardDontGiveUp LoadLocalCfg();
};
