#pragma once

#include "store/TableGreatDealsABTest.h"
#include "store/TableStore.h"

// The rules of Great Deals: one to three packs, as the player's group has them. They come back after some days.
class GreatDealsManager
{
public:
    static constexpr int kFirstGroup = 2;      // of a new player
    static constexpr int kGroupWithoutAds = 3; // of those who bought a package without adverts

    static const TableGreatDealsItem& Group(); // the player's; always a valid one
    static StoreItemData data();               // the main pack
    static std::vector<StoreItemData> Packs(); // that the popup shows
    static StoreItemData ShopPack();           // that the store shows

    static bool CanShowButton(); // its first yes starts the time
    static bool CanAutoShowPopup();
    static int GetTimeCountDown();
    static int GetSaleMax();
    static void SaveData(); // it was bought
    static void ResetData();
};
