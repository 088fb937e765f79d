#pragma once

#include "foundation/TableFiles.h"

// The dollars that lift a buyer into a tier.
struct StoreItemType
{
    std::string Name;
    int ID = 0;
    float Buy = 0;
};
FIELDS(StoreItemType, Name, ID, Buy)

// The three tiers of buyers.
struct StoreTypeTable
{
    static constexpr const char* TABLE_NAME = "TypeUser";

    std::vector<StoreItemType> datas; // in the order of the file

    static StoreTypeTable LoadLocalCfg();

    // 1 to 3, by the money spent so far.
    int Tier() const;
};
