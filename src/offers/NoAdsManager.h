#pragma once

#include "services/Analytics.h"
#include "store/TableStore.h"

// The rules of the packages without adverts, which are offered once the player has seen one.
class NoAdsManager
{
public:
    static std::vector<StoreItemData> Packs(); // two to choose from
    static bool CanShowButton();
    static bool CanAutoShowPopup();
    static void CountOpening();                      // of their popup
    static void SaveData(const StoreItemData& pack); // it was bought

    // How often the player had to see the popup, and adverts, before he bought; counting begins anew.
    static Analytics::Parameters TakeCounts();
};
