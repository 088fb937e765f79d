#include "offers/NeverGiveUpManager.h"

#include "foundation/GameUtils.h"
#include "offers/OfferRules.h"
#include "offers/OfferTime.h"

namespace
{
namespace Keys = DataKey::IAPKey;

constexpr OfferTime kTime{Keys::NeverGiveUpTime};
}

StoreItemData NeverGiveUpManager::data()
{
    return OfferRules::Catalogue().NeverGiveUp.at(0);
}

bool NeverGiveUpManager::CanShowButton()
{
    if (!GameUtils::CheckUnlockFeature(OfferRules::Levels().Level_unlock_NeverGiveUp) ||
        OfferRules::IsSet(Keys::NeverGiveUpPurchased) || OfferRules::IsSet(Keys::DontGiveUpShowed))
        return false;
    kTime.Limit(data().Time);
    if (!kTime.IsSet())
        kTime.Start(data().Time);
    return kTime.Runs();
}

int NeverGiveUpManager::GetTimeCountDown()
{
    return kTime.SecondsLeft();
}

void NeverGiveUpManager::SaveData()
{
    OfferRules::Saved().SetInt(Keys::NeverGiveUpPurchased, 1);
}
