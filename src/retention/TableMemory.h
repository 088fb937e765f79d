#pragma once

#include "foundation/GameRewardItem.h"
#include "foundation/TableFiles.h"

// A set of memories to be collected.
struct MemoryItemData
{
    int ID = 0;
    std::string Content;
    std::vector<int> ListMemory, ListRewardType, ListQuantity;

    std::vector<GameRewardItem> Rewards; // built from the two lists

    void Complete() { Rewards = RewardsOf(ListRewardType, ListQuantity); }
};
FIELDS(MemoryItemData, ID, Content, ListMemory, ListRewardType, ListQuantity)

// The memories of the album.
struct TableMemory
{
    static constexpr const char* TABLE_NAME = "Memory";

    std::vector<MemoryItemData> datas; // in the order of the file

    static TableMemory LoadLocalCfg();
};
