#pragma once

#include "foundation/TableFiles.h"

// The two emerald packs for a tier of buyers.
struct ItemDataFashionWeekEmerald
{
    int ID = 0;
    std::string Name;
    int Sale1 = 0, Sale2 = 0;
    float Price1 = 0, Price2 = 0;
    std::string BundlePack1, BundlePack2;
    int Bonus1 = 0, Bonus2 = 0;
    int RewardPack1 = 0, RewardPack2 = 0; // emeralds
    int Time = 0;
};
FIELDS(ItemDataFashionWeekEmerald, ID, Name, Sale1, Sale2, Price1, Price2, BundlePack1, BundlePack2, Bonus1, Bonus2,
       RewardPack1, RewardPack2, Time)

// One row for each tier of buyers.
struct TableFashionWeekIAPEmerald
{
    static constexpr const char* TABLE_NAME = "IAPFashionWeekEmerald";

    std::vector<ItemDataFashionWeekEmerald> datas; // in the order of the file

    static TableFashionWeekIAPEmerald LoadLocalCfg();
};
