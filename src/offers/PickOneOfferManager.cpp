/*
 * Decides when the offer shows with two stored ends: kTime limits how long it is seen, and kAgain
 * holds it back once a pack was bought. CanShowButton shortens and starts both, and SaveData marks
 * the pack and starts kAgain anew.
 */
#include "offers/PickOneOfferManager.h"

#include "foundation/GameUtils.h"
#include "offers/OfferRules.h"
#include "offers/OfferTime.h"
#include "offers/TablePickOneOffer.h"

namespace
{
namespace Keys = DataKey::IAPKey;

constexpr OfferTime kTime{Keys::TimePickOne}, kAgain{Keys::TimePickOneAgain};
constexpr DataKey::Key kBought[] = {Keys::BuyPickOne1, Keys::BuyPickOne2, Keys::BuyPickOne3, Keys::BuyPickOneAll};

bool IsPausing()
{
    // Without a purchase there is no pause. With one, 60 seconds left still pause the offer, while
    // 59 do not.
    constexpr int kMinute = 60;
    return std::ranges::any_of(kBought, OfferRules::IsSet) && kAgain.SecondsLeft() >= kMinute;
}
}

StoreItemData PickOneOfferManager::data()
{
    return OfferRules::Catalogue().PickOne.at(0);
}

std::vector<StoreItemData> PickOneOfferManager::Packs()
{
    std::vector<StoreItemData> packs;
    for (const ItemPickOneOffer& row : GameConfigManager::Instance->tableRewardPickOneOffer.datas)
    {
        StoreItemData pack;
        // The size before the push gives the number, so the first row becomes PickOneOffer1.
        pack.Name = Name(static_cast<int>(packs.size()) + 1);
        pack.Sale = row.Sale;
        pack.Price = row.Price;
        pack.Bundle = row.BundlePack;
        pack.Rewards = row.Rewards;
        packs.push_back(pack);
    }
    return packs;
}

bool PickOneOfferManager::CanShowButton()
{
    const auto shown = static_cast<double>(OfferRules::Config().TimeShowPickOne);
    // It spans both times: 100 seconds shown and 50 more allow 150, the same length that it starts
    // with below.
    const double again = shown + static_cast<double>(OfferRules::Config().TimeShowPickOneAgain);
    kTime.Limit(shown);
    kAgain.Limit(again);
    if (!GameUtils::CheckUnlockFeature(OfferRules::Levels().Level_unlock_PickOneOffer) || IsPausing())
        return false;
    if (!kTime.IsSet())
    {
        kTime.Start(shown);
        if (!kAgain.IsSet())
            kAgain.Start(again);
    }
    return kTime.Runs();
}

bool PickOneOfferManager::CanAutoShowPopup()
{
    // The mark is asked for second, so a hidden button does not use it up.
    return CanShowButton() && OfferRules::SetOnce(Keys::AutoShowPickOne);
}

int PickOneOfferManager::GetTimeCountDown()
{
    return kTime.SecondsLeft();
}

void PickOneOfferManager::SaveData(int idPack)
{
    if (idPack < 1 || idPack > kPacks)
        return;
    OfferRules::Saved().SetInt(kBought[idPack - 1], 1);
    kAgain.Start(static_cast<double>(OfferRules::Config().TimeShowPickOneAgain));
}
