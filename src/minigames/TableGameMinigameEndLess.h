#pragma once

#include "foundation/GameRewardItem.h"
#include "foundation/TableFiles.h"

// The endless run of a hospital: its prices and its rewards for one, two and three stars.
struct ItemGameEndLess
{
    int Hos = 0;
    std::vector<int> RewardID, RewardNum;
    int StartGem = 0;
    std::vector<int> LevelUnlock, NumFree; // free runs from each level on

    std::vector<GameRewardItem> Rewards; // built from the two lists

    void Complete() { Rewards = RewardsOf(RewardID, RewardNum); }
};
FIELDS(ItemGameEndLess, Hos, RewardID, RewardNum, StartGem, LevelUnlock, NumFree)

// The endless runs.
struct TableGameMinigameEndLess
{
    static constexpr const char* TABLE_NAME = "MinigameEndlessItem";

    std::vector<ItemGameEndLess> datas; // in the order of the file

    static TableGameMinigameEndLess LoadLocalCfg();
};
