#pragma once

#include "offers/HolidayOffer.h"
#include "store/TableStore.h"

// The rules of Black Friday: two packs side by side.
class BlackFridayManager
{
public:
    static const HolidayOffer offer;

    static std::vector<StoreItemData> Packs();
    static bool CanShowButton() { return offer.CanShowButton(); }
    static bool CanAutoShowPopup() { return offer.CanAutoShowPopup(); }
    static int GetTimeCountDown() { return offer.GetTimeCountDown(); }
    static void SaveData() { offer.SaveData(); }
};
