#pragma once

#include "foundation/GameRewardItem.h"
#include "foundation/TableFiles.h"

// What a player gets who comes back after a long time.
struct TableRewardWCB
{
    std::vector<int> ID_Reward, Num_Reward;
    int Extra_1 = 0, Extra_2 = 0, Extra_3 = 0; // percent
    int Time_1 = 0, Time_2 = 0, Time_3 = 0;    // seconds

    static constexpr const char* TABLE_NAME = "WelcomeBack";
    static TableRewardWCB LoadLocalCfg();

    std::vector<GameRewardItem> Rewards; // built from the two lists

    void Complete() { Rewards = RewardsOf(ID_Reward, Num_Reward); }
};
FIELDS(TableRewardWCB, ID_Reward, Num_Reward, Extra_1, Extra_2, Extra_3, Time_1, Time_2, Time_3)
