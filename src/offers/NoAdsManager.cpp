#include "offers/NoAdsManager.h"

#include "foundation/GameSetting.h"
#include "foundation/SavedValue.h"
#include "offers/OfferRules.h"

namespace
{
constexpr SavedInt kOpenings{"numshowNoAds"}, kInterstitials{"totalAdsInter"};

namespace Keys = DataKey::IAPKey;

// Once a run of the game, after some adverts.
bool IsFirstStep()
{
    return GameSetting::countAdsInter >= OfferRules::Config().FirstStepShowNoAds &&
           OfferRules::SetOnce(Keys::FirstStepShowPopupNoAds);
}

// At once the first time ever, then after some more adverts each time.
bool IsNextStep()
{
    if (!OfferRules::SetOnce(Keys::CheckShowPopupNoAds) &&
        GameSetting::countAdsInter < OfferRules::Config().StepNextShowNoAds)
        return false;
    GameSetting::countAdsInter = 0;
    return true;
}

bool IsFirstStepThenNext()
{
    if (OfferRules::IsSet(Keys::FirstStepShowPopupNoAds))
        return IsNextStep();
    if (!IsFirstStep())
        return false;
    GameSetting::countAdsInter = 0;
    return true;
}
}

std::vector<StoreItemData> NoAdsManager::Packs()
{
    const auto& packs = OfferRules::Catalogue().NoAds;
    if (OfferRules::HasSpent())
        return {packs.at(3), packs.at(4)};
    return {packs.at(1), packs.at(2)};
}

bool NoAdsManager::CanShowButton()
{
    if (GameSetting::countAdsInter != 0)
        OfferRules::SetOnce(Keys::CheckShowButtonNoAds);
    return OfferRules::IsSet(Keys::CheckShowButtonNoAds) && !OfferRules::IsSet(Keys::NoAdsPurchased);
}

bool NoAdsManager::CanAutoShowPopup()
{
    if (!CanShowButton())
        return false;
    switch (OfferRules::Config().TypeAutoShowNoAds)
    {
    case 1:
        return IsNextStep();
    case 2:
        return IsFirstStep();
    case 3:
        return IsFirstStepThenNext();
    default:
        return false;
    }
}

void NoAdsManager::CountOpening()
{
    kOpenings(kOpenings() + 1);
}

Analytics::Parameters NoAdsManager::TakeCounts()
{
    const int openings = kOpenings();
    kOpenings(0);
    return {{"NumShowNoAds", std::to_string(openings)}, {"NumShowAdsInter", std::to_string(kInterstitials())}};
}

void NoAdsManager::SaveData(const StoreItemData& pack)
{
    constexpr int kFirstPackage = 42, kLastPackage = 44; // by their IDs; those that hold more than the quiet
    OfferRules::Saved().SetInt(Keys::NoAdsPurchased, 1);
    OfferRules::Saved().SetInt(Keys::NoAds, 1);
    if (pack.ID >= kFirstPackage && pack.ID <= kLastPackage)
        OfferRules::Saved().SetInt(Keys::NoAdsPackage1, 1);
}
