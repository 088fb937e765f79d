#pragma once

#include "store/TableStore.h"

// The season's gold pass, and the dearer one with a head start of some levels. What their rows list is in the gold
// lane of the track, where the player claims it.
class GoldPass
{
public:
    static StoreItemData Listed(int pack); // 1 or 2
    static StoreItemData ForSale(int pack);
    static int Levels(int pack);                   // of the head start
    static std::vector<GameRewardItem> Contents(); // of the gold lane, for this player

    static void AddOffers(); // to what is sold
};
