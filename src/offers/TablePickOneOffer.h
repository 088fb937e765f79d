#pragma once

#include "foundation/GameRewardItem.h"
#include "foundation/TableFiles.h"

// A pack of the pick-one offer.
struct ItemPickOneOffer
{
    int ID = 0;
    std::string Name;
    int Sale = 0;
    float Price = 0;
    std::string BundlePack;
    int Bonus = 0, Time = 0;
    std::vector<int> ListRewardID, ListReward;

    std::vector<GameRewardItem> Rewards; // built from the two lists

    void Complete() { Rewards = RewardsOf(ListRewardID, ListReward); }
};
FIELDS(ItemPickOneOffer, ID, Name, Sale, Price, BundlePack, Bonus, Time, ListRewardID, ListReward)

// Three packs, and all of them together.
struct TablePickOneOffer
{
    static constexpr const char* TABLE_NAME = "IAP_PickOneOffer";

    std::vector<ItemPickOneOffer> datas; // in the order of the file

    static TablePickOneOffer LoadLocalCfg();
};
