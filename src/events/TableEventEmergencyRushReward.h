#pragma once

#include "foundation/GameRewardItem.h"
#include "foundation/TableFiles.h"

// The reward of one group of positions.
struct EventEmergencyRushRewardData
{
    int ID = 0;
    std::vector<int> List_Reward, Num_Reward;

    std::vector<GameRewardItem> Rewards; // built from the two lists

    void Complete() { Rewards = RewardsOf(List_Reward, Num_Reward); }
};
FIELDS(EventEmergencyRushRewardData, ID, List_Reward, Num_Reward)

// What positions 1, 2 to 3, 4 to 10, 11 to 50 and the rest get on each of the two boards.
struct TableEventEmergencyRushReward
{
    std::vector<EventEmergencyRushRewardData> TopBest, TopTotal;

    static constexpr const char* TABLE_NAME = "EventEmergencyRush";
    static TableEventEmergencyRushReward LoadLocalCfg();

    void Complete()
    {
        TableFiles::Complete(TopBest);
        TableFiles::Complete(TopTotal);
    }
};
FIELDS(TableEventEmergencyRushReward, TopBest, TopTotal)
