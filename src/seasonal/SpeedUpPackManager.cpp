/*
 * Picks the pack of season points from the store table, decides when its button shows, and
 * registers it as an offer. The button's rules are stricter than those for an arriving purchase,
 * which needs neither the unlock level nor the last stretch of the season.
 */
#include "seasonal/SpeedUpPackManager.h"

#include "foundation/GameConfigManager.h"
#include "foundation/GameUtils.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "seasonal/SeasonPassManager.h"
#include "services/ByteBrewTracking.h"
#include "store/PackOffer.h"

StoreItemData SpeedUpPackManager::data()
{
    const auto& packs = GameConfigManager::Instance->tableStore->BonusPass;
    return packs.empty() ? StoreItemData() : packs.front();
}

bool SpeedUpPackManager::CanShowButton()
{
    const int level = GameConfigManager::Instance->tableLevelUnlockFeature.Level_unlock_IAP_SSP;
    // The countdown is negative without a season and would pass the last comparison, so
    // CanShowButton of the season is asked first. With UnlockBonusPoint at 100, a countdown of 99
    // shows the button and 100 doesn't.
    return !data().Rewards.empty() && GameUtils::CheckUnlockFeature(level) && SeasonPassManager::CanShowButton() &&
           !SeasonPassManager::IsComplete() &&
           SeasonPassManager::GetTimeCountDown() < SeasonPassManager::data().UnlockBonusPoint;
}

void SpeedUpPackManager::AddOffer()
{
    PackOffer::Add(
        {.name = "BonusPass",
         .changeType = "SpeedUpPack",
         .setPurchased =
             [](const StoreItemData&) {
                 // Only tracks the sale; no points are added here.
                 ByteBrewTracking::TrackSSP({{"Type", "SpeedUpPack"}});
             },
         .canArrive = [] { return SeasonPassManager::CanTakePurchase() && !SeasonPassManager::IsComplete(); }});
}
