#pragma once

#include "foundation/GameRewardItem.h"
#include "foundation/TableFiles.h"

// A chest of the race.
struct EventRacingRewardData
{
    int ID = 0;
    std::vector<int> List_Reward, Num_Reward;

    std::vector<GameRewardItem> Rewards; // built from the two lists

    void Complete() { Rewards = RewardsOf(List_Reward, Num_Reward); }
};
FIELDS(EventRacingRewardData, ID, List_Reward, Num_Reward)

// The chests of the race.
struct TableEventRacingReward
{
    std::vector<EventRacingRewardData> Milestones;
    std::vector<EventRacingRewardData> TopBox; // by final position

    static constexpr const char* TABLE_NAME = "Event_Racing_Reward";
    static TableEventRacingReward LoadLocalCfg();

    void Complete()
    {
        TableFiles::Complete(Milestones);
        TableFiles::Complete(TopBox);
    }
};
FIELDS(TableEventRacingReward, Milestones, TopBox)
