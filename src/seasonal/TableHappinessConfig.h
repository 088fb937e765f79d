#pragma once

#include "foundation/GameRewardItem.h"
#include "foundation/TableFiles.h"

// The chest of one day of the happiness board.
struct HappinessConfigData
{
    int Day = 0;
    std::vector<int> BoxRewardID, BoxReward;

    std::vector<GameRewardItem> Rewards; // built from the two lists

    void Complete() { Rewards = RewardsOf(BoxRewardID, BoxReward); }
};
FIELDS(HappinessConfigData, Day, BoxRewardID, BoxReward)

// As many rows as the board has days.
struct TableHappinessConfig
{
    static constexpr const char* TABLE_NAME = "Event_Happines_config";

    std::vector<HappinessConfigData> datas; // in the order of the file

    static TableHappinessConfig LoadLocalCfg();
};
