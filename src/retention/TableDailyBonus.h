#pragma once

#include "foundation/GameRewardItem.h"
#include "foundation/TableFiles.h"

// A day of the login calendar, in the first round and in the later ones.
struct DailyBonusItemData
{
    int Day = 0;
    std::vector<int> ListID, ListReward, ListID_2, ListReward_2;

    std::vector<GameRewardItem> Rewards, Rewards_2; // built from the lists

    void Complete()
    {
        Rewards = RewardsOf(ListID, ListReward);
        Rewards_2 = RewardsOf(ListID_2, ListReward_2);
    }
};
FIELDS(DailyBonusItemData, Day, ListID, ListReward, ListID_2, ListReward_2)

// The 30 days of the login calendar.
struct TableDailyBonus
{
    static constexpr const char* TABLE_NAME = "DailyBonus";

    std::vector<DailyBonusItemData> datas; // in the order of the file

    static TableDailyBonus LoadLocalCfg();
};
