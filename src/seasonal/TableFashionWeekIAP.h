#pragma once

#include "foundation/GameRewardItem.h"
#include "foundation/TableFiles.h"

// The three outfit packs of one Fashion Week; the third is free.
struct ItemDataFashionWeek
{
    int ID = 0;
    std::string Name;
    int Sale1 = 0, Sale2 = 0;
    float Price1 = 0, Price2 = 0;
    std::string BundlePack1, BundlePack2;
    std::vector<int> ListRewardIDPack1, ListRewardPack1, ListRewardIDPack2, ListRewardPack2, ListRewardIDPack3,
        ListRewardPack3;
    int Time = 0, Bonus = 0;

    std::vector<GameRewardItem> RewardsPack1, RewardsPack2, RewardsPack3; // built from the lists

    void Complete()
    {
        RewardsPack1 = RewardsOf(ListRewardIDPack1, ListRewardPack1);
        RewardsPack2 = RewardsOf(ListRewardIDPack2, ListRewardPack2);
        RewardsPack3 = RewardsOf(ListRewardIDPack3, ListRewardPack3);
    }
};
FIELDS(ItemDataFashionWeek, ID, Name, Sale1, Sale2, Price1, Price2, BundlePack1, BundlePack2, ListRewardIDPack1,
       ListRewardPack1, ListRewardIDPack2, ListRewardPack2, ListRewardIDPack3, ListRewardPack3, Time, Bonus)

// The outfit packs by number of the event, one table for each tier of buyers.
struct TableFashionWeekIAP
{
    static constexpr const char* TABLE_NAME = "IAPFashionWeek_Type";

    std::vector<ItemDataFashionWeek> datas; // in the order of the file

    static TableFashionWeekIAP LoadLocalCfg();
};
