#pragma once

#include "foundation/GameRewardItem.h"
#include "foundation/TableFiles.h"

// A task of the happiness board.
struct HappinessTaskData
{
    int ID = 0;
    int Goal = 0; // of a personal task: seconds to wait
    std::vector<int> ID_Reward, Num_Reward;
    std::string KeysI2;

    std::vector<GameRewardItem> Rewards; // built from the two lists

    void Complete() { Rewards = RewardsOf(ID_Reward, Num_Reward); }
};
FIELDS(HappinessTaskData, ID, Goal, ID_Reward, Num_Reward, KeysI2)

// The tasks of the three places of the happiness board.
struct TableHappinessTask
{
    std::vector<HappinessTaskData> PersonalTask, InGameQuickTasks, InGameNormalTasks;

    static constexpr const char* TABLE_NAME = "Event_Happines_Task";
    static TableHappinessTask LoadLocalCfg();

    void Complete()
    {
        TableFiles::Complete(PersonalTask);
        TableFiles::Complete(InGameQuickTasks);
        TableFiles::Complete(InGameNormalTasks);
    }
};
FIELDS(TableHappinessTask, PersonalTask, InGameQuickTasks, InGameNormalTasks)
