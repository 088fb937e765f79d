#pragma once

#include "store/TableStore.h"

// Which packs the store shows: offers that are open come first.
class StorePacks
{
public:
    static std::vector<StoreItemData> Selection(); // two of them, beside the gems or coins
    static std::vector<StoreItemData> All();

    // Those that hold at least so much; the first few where nothing is missing.
    static std::vector<StoreItemData> Covering(const TableStore::Packs& packs, int missing);

    // The two gem packs for somebody who lacks so many: the cheapest beside one that covers them, or for a buyer that
    // one and the next.
    static std::vector<StoreItemData> TwoFor(int missingGems);
};
