#pragma once

#include "offers/HolidayOffer.h"
#include "store/TableStore.h"

// The rules of Cyber Monday: one pack, which the store may show, too.
class CyberMondayManager
{
public:
    static const HolidayOffer offer;

    static StoreItemData data();
    static bool CanShowButton() { return offer.CanShowButton(); }
    static bool CanAutoShowPopup() { return offer.CanAutoShowPopup(); }
    static int GetTimeCountDown() { return offer.GetTimeCountDown(); }
    static void SaveData() { offer.SaveData(); }
};
