#pragma once

#include "foundation/TableFiles.h"

// What a paid step of the treasure chain costs.
struct ItemIAPEndless
{
    int ID = 0;
    std::string BundleID;
    float Price = 0;
};
FIELDS(ItemIAPEndless, ID, BundleID, Price)

// The packs of the treasure chain.
struct TableIAPEndless
{
    static constexpr const char* TABLE_NAME = "IAP_Treasure";

    std::vector<ItemIAPEndless> datas; // in the order of the file

    static TableIAPEndless LoadLocalCfg();
};
