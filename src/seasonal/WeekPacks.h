#pragma once

#include "store/TableStore.h"

// What the Fashion Week sells: two packs that open one another and then the outfit, which is free, and emeralds.
class WeekPacks
{
public:
    static constexpr int kSold = 2, kFree = 3;                  // packs count from 1
    static constexpr int kOutfitsAfter = 3, kEmeraldsAfter = 5; // presents of the week; then they are offered

    static std::vector<StoreItemData> Outfits();
    static std::vector<GameRewardItem> FreeOutfit();
    static std::vector<StoreItemData> Emeralds();
    static int EmeraldsOf(const StoreItemData& pack);

    static bool IsOpen(int pack);                  // may be bought or taken
    static bool IsTaken();                         // the free one
    static std::vector<GameRewardItem> TakeFree(); // empty when it isn't his turn

    static bool CanShowButton(); // the packs have their button on the map
    static bool CanShowEmeralds();

    static void Register(); // as things that the shop sells
};
