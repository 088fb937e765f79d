#pragma once

#include "foundation/GameRewardItem.h"
#include "foundation/TableFiles.h"

// One step of the treasure chain.
struct ItemEndlessData
{
    int ID = 0;
    std::string Type;
    int RewardBox = 0;
    std::vector<int> ListID, Num;
    float Convert = 0; // 0: free
    int IDTask = 0;

    std::vector<GameRewardItem> Rewards; // built from the two lists

    void Complete() { Rewards = RewardsOf(ListID, Num); }
};
FIELDS(ItemEndlessData, ID, Type, RewardBox, ListID, Num, Convert, IDTask)

// The treasure chain, in the order in which it is shown.
struct TableItemEndless
{
    static constexpr const char* TABLE_NAME = "EventEndLessTreasure";

    static inline OrderedMap<int, std::vector<ItemEndlessData>> dicEventEventenless; // as read, by group
    static inline std::vector<ItemEndlessData> Item;

    // Groups 1 and 2 give one step each, drawn by chance.
    static TableItemEndless LoadLocalCfg();
};
