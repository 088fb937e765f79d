/*
 * Offers a pack after lost levels. CanAutoShowPopup weighs the streaks of losses, starts the time
 * and sets the streaks back to 0; from then on CanShowButton only has to see whether the time
 * still runs.
 */
#include "offers/DontGiveUpManager.h"

#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "offers/OfferRules.h"
#include "offers/OfferTime.h"
#include "offers/TableRewardDontGiveUp.h"

namespace
{
namespace Keys = DataKey::IAPKey;

constexpr OfferTime kTime{Keys::DontGiveUpTime};

bool IsUnlocked()
{
    return GameUtils::CheckUnlockFeature(OfferRules::Levels().Level_unlock_DontGiveUp);
}
}

StoreItemData DontGiveUpManager::data()
{
    StoreItemData pack = OfferRules::Catalogue().DontGiveUp.at(0);
    const auto& rows = GameConfigManager::Instance->tableRewardDontGiveUp.datas;
    // Types 2 to 6 take rows 1 to 5, so 4 takes row 3; others take row 0.
    const auto& extra = rows.at(typeLose >= 2 && typeLose <= 6 ? static_cast<std::size_t>(typeLose - 1) : 0).Rewards;
    pack.Rewards.insert(pack.Rewards.end(), extra.begin(), extra.end());
    return pack;
}

bool DontGiveUpManager::CanShowButton()
{
    kTime.Limit(data().Time);
    return IsUnlocked() && kTime.Runs();
}

bool DontGiveUpManager::CanAutoShowPopup()
{
    constexpr int kDifferentLevels = 4;
    if (!IsUnlocked())
        return false;
    // SetOnce stands last, so its single use isn't spent on another streak.
    const bool isFirst = GameSetting::streakLoseDontGiveUp1 == 1 && OfferRules::SetOnce(Keys::DontGiveUpShowed);
    // After the first time it takes a first streak of 2 or a second one of 4.
    if (!isFirst && GameSetting::streakLoseDontGiveUp1 <= 1 && GameSetting::streakLoseDontGiveUp2 < kDifferentLevels)
        return false;
    kTime.Start(data().Time);
    GameSetting::streakLoseDontGiveUp1 = GameSetting::streakLoseDontGiveUp2 = 0;
    return true;
}

int DontGiveUpManager::GetTimeCountDown()
{
    return kTime.SecondsLeft();
}

void DontGiveUpManager::SaveData()
{
    OfferRules::Saved().SetInt(Keys::DontGiveUpPurchased, 1);
    kTime.Start(0);
}
