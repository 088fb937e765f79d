/*
 * Gives the shared holiday rules what belongs to this sale, its row, saved keys and counters, and
 * chooses the two packs.
 */
#include "offers/BlackFridayManager.h"

#include "offers/OfferRules.h"

// The counters are pointers to members, so they name a field and not its value at the start.
const HolidayOffer BlackFridayManager::offer{.row = 0,
                                             .endTime = DataKey::IAPKey::BlackEndFridayTime,
                                             .purchased = DataKey::IAPKey::BlackFridayPurchased,
                                             .shown = DataKey::IAPKey::CheckShowPopupBlackFriday,
                                             .shownToo = DataKey::IAPKey::BlackFriday,
                                             .wins = &DataCurrency::TotalGameWinBlackFriday,
                                             .losses = &DataCurrency::TotalGameLoseBlackFriday};

std::vector<StoreItemData> BlackFridayManager::Packs()
{
    const auto& packs = OfferRules::Catalogue().HolidayOffer_1;
    // Needs four packs in the catalogue, as at throws beyond the end.
    if (OfferRules::HasSpent())
        return {packs.at(2), packs.at(3)};
    return {packs.at(0), packs.at(1)};
}
