/*
 * Chooses one pack whenever it is enabled: Best compares the offers that are open, and RefreshPack
 * adds lives if wanted and fills the display.
 */
#include "offers/EventRacingIAPController.h"

#include "offers/OfferRules.h"
#include "store/PackOffer.h"
#include "store/PackSale.h"
#include "store/StoreBigItemController.h"
#include "store/TableStore.h"

void EventRacingIAPController::SetActionOnBuySuccess(std::function<void()> action)
{
    // An empty action leaves the handler as it was.
    if (action)
        pack->bought = std::move(action);
}

// The one that saves most; of two the one that ends sooner.
StoreItemData EventRacingIAPController::Best() const
{
    const PackOffer* best = nullptr;
    for (const char* const name : {"StartingPack", "SpecialOffer", "GreatDeals", "NewBeginning"})
    {
        const PackOffer* const offer = PackOffer::Open(name);
        if (!offer)
            continue;
        // Without a best one yet, 1 lets the first open offer win whatever its Sale.
        const int more = best ? offer->data().Sale - best->data().Sale : 1;
        // A Sale of 40 beats 30; with equal Sale and time the earlier name stays.
        if (more > 0 || (more == 0 && offer->secondsLeft() < best->secondsLeft()))
            best = offer;
    }
    return best ? best->data() : OfferRules::Catalogue().Pack.at(0);
}

void EventRacingIAPController::RefreshPack()
{
    constexpr int kHalfAnHour = 1800;
    StoreItemData chosen = Best();
    // Chosen is a copy, so the added lives don't get into the catalogue.
    if (addsLives && QuantityOf(REWARD_TYPE::INFINITY_HEART, chosen.Rewards) == 0)
        chosen.Rewards.push_back({REWARD_TYPE::INFINITY_HEART, kHalfAnHour});
    pack->popupName = chosen.Name;
    pack->changeType = PackOffer::Find(chosen.Name) ? "" : "IAPEventRacing";
    pack->Init(chosen, StoreItemBase::STORE_ITEM_TYPE::PACK);
    objX2->Active(PackSale::IsDoubled(chosen));
}
