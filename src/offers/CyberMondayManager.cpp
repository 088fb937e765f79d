/*
 * Ties the shared holiday rules to this sale's row, keys and counters, and picks its single pack.
 */
#include "offers/CyberMondayManager.h"

#include "offers/OfferRules.h"

const HolidayOffer CyberMondayManager::offer{.row = 1,
                                             .endTime = DataKey::IAPKey::CyberMondayTime,
                                             .purchased = DataKey::IAPKey::CyberMondayPurchased,
                                             .shown = DataKey::IAPKey::CheckShowPopupCyberMonday,
                                             .shownToo = DataKey::IAPKey::CyberMonday,
                                             .wins = &DataCurrency::TotalGameWinCyberMonday,
                                             .losses = &DataCurrency::TotalGameLoseCyberMonday};

StoreItemData CyberMondayManager::data()
{
    // Whoever has spent gets the second pack, others the first, so the catalogue needs both.
    return OfferRules::Catalogue().HolidayOffer_2.at(OfferRules::HasSpent() ? 1 : 0);
}
