#pragma once

#include "store/TableStore.h"

// Two packs at the start of a season, and its outfit for whoever takes both.
class SummerKickoffPackManager
{
public:
    static constexpr const char* kButton = "btnSummerKickoffPack"; // on the map

    static StoreItemData Pack(int pack); // 1 or 2
    static bool IsBought(int pack);      // in this season
    static bool IsOutfitTaken();
    static bool CanTakeOutfit() { return IsBought(1) && IsBought(2) && !IsOutfitTaken(); }
    static bool CanShowButton();

    static std::vector<GameRewardItem> TakeOutfit(); // once a season
    static void AddOffer();                          // to what is sold
};
