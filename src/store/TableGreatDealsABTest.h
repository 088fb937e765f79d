#pragma once

#include "foundation/TableFiles.h"

// Which packs a group of players is offered, and how.
struct TableGreatDealsItem
{
    std::string Group;
    int TypeUI = 0;
    int IDPackDefault = 0, IDPack1 = 0, IDPack2 = 0, IDPack3 = 0, IDPackShop = 0;
};
FIELDS(TableGreatDealsItem, Group, TypeUI, IDPackDefault, IDPack1, IDPack2, IDPack3, IDPackShop)

// The groups of players of the Great Deals offer.
struct TableGreatDealsABTest
{
    static constexpr const char* TABLE_NAME = "IAP_Offer_ABtest";

    std::vector<TableGreatDealsItem> datas; // in the order of the file

    static TableGreatDealsABTest LoadLocalCfg();
};
