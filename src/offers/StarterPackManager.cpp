/*
 * Gives the starter pack one run of time, which begins when CanShowButton first finds its
 * conditions met. RegisterOffers calls ResetData for a new hospital, and that clears the purchase,
 * the first show and the end, so another run can begin.
 */
#include "offers/StarterPackManager.h"

#include "data/GameData.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/StoredTime.h"
#include "offers/OfferRules.h"
#include "offers/OfferTime.h"

namespace
{
namespace Keys = DataKey::IAPKey;

constexpr OfferTime kTime{Keys::StarterPackTime};
constexpr int kLastHospital = 3; // in which it shows itself
}

StoreItemData StarterPackManager::data()
{
    constexpr float kGoodCustomer = 5; // dollars
    // Exactly 5 already gives the second pack of the catalogue.
    return OfferRules::Catalogue().StarterPack.at(GameSetting::TotalBuyIAP() >= kGoodCustomer ? 1 : 0);
}

bool StarterPackManager::CanShowButton()
{
    if (!GameUtils::CheckUnlockFeature(OfferRules::Levels().Level_unlock_Starting) ||
        OfferRules::IsSet(Keys::StarterPackPurchased))
        return false;
    // Counts in hospital 1 alone: there the second Great Deals must be bought and the Special
    // Offer must not be running.
    const bool mustWait = !OfferRules::IsSet(Keys::GreatDealsPurchased_2) || OfferTime(Keys::SpecialOfferTime).Runs();
    if (GameSetting::IDHospital() == 1 && mustWait)
        return false;
    kTime.Limit(data().Time);
    // An end that has passed is still set, so the offer stays hidden until ResetData clears it.
    if (!kTime.IsSet())
        kTime.Start(data().Time);
    return kTime.Runs();
}

bool StarterPackManager::CanAutoShowPopup()
{
    const int hospital = GameSetting::IDHospital();
    if (!CanShowButton() || OfferRules::Saved().GetInt(Keys::StarterPackFirstShow) != 0 || hospital > kLastHospital)
        return false;
    // If the total is 20, level 20 is still too early and level 21 is enough.
    if (GameData::OnGetLevel() <= GameSetting::TotalLevelHos(hospital - 1))
        return false;
    // Any hospital number other than 0 marks it as shown.
    OfferRules::Saved().SetInt(Keys::StarterPackFirstShow, hospital);
    return true;
}

int StarterPackManager::GetTimeCountDown()
{
    return kTime.SecondsLeft();
}

void StarterPackManager::SaveData()
{
    OfferRules::Saved().SetInt(Keys::StarterPackPurchased, 1);
}

void StarterPackManager::ResetData()
{
    OfferRules::Saved().SetInt(Keys::StarterPackPurchased, 0);
    OfferRules::Saved().SetInt(Keys::StarterPackFirstShow, 0);
    kTime.Clear();
}

bool StarterPackManager::RanOut()
{
    return StoredTime::HasPassed(kTime.Text()) && !OfferRules::IsSet(Keys::StarterPackPurchased);
}
