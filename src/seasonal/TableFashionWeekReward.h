#pragma once

#include "foundation/GameRewardItem.h"
#include "foundation/TableFiles.h"

// One level of the Fashion Week.
struct FashionWeekData
{
    int Level = 0;
    int Point = 0; // emeralds to get here from the level before
    int Month = 0;
    std::vector<int> Id_reward, Reward;

    std::vector<GameRewardItem> Rewards; // built from the two lists

    void Complete() { Rewards = RewardsOf(Id_reward, Reward); }
};
FIELDS(FashionWeekData, Level, Point, Month, Id_reward, Reward)

// The reward track of the running Fashion Week.
struct TableFashionWeekReward
{
    static inline std::string TABLE_NAME = "FashionWeekReward1"; // the event puts its own number there

    std::vector<FashionWeekData> datas; // in the order of the file

    static TableFashionWeekReward LoadLocalCfg();
};
