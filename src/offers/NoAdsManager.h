#pragma once

#include "store/TableStore.h"

// The rules of the packages without adverts, which are offered once the player has seen one.
class NoAdsManager
{
public:
    static std::vector<StoreItemData> Packs(); // two to choose from
    static bool CanShowButton();
    static bool CanAutoShowPopup();
    static void SaveData(const StoreItemData& pack); // it was bought
};
