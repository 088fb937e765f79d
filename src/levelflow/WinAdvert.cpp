#include "levelflow/WinAdvert.h"

#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/TableConfigBoxReward.h"
#include "foundation/TableGameConfig.h"
#include "levelflow/GameWinController.h"
#include "levelflow/LuckyBar.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "seasonal/DataHappinessTask.h"
#include "services/ByteBrewTracking.h"
#include "services/MaxController.h"

namespace
{
const TableGameConfig& Config()
{
    return GameConfigManager::Instance->tableGameConfig;
}

const ConfigBoxRewardData& Row()
{
    return GameConfigManager::Instance->tableConfigBoxReward.GameWin;
}
}

AdvertCap WinAdvert::Cap()
{
    return {DataKey::CommonKey::GameWinAdsCount, DataKey::CommonKey::GameWinAdsNextTime, Row().Num, Row().ResetTime};
}

bool WinAdvert::CanShow()
{
    const bool isLevel = !GameSetting::isMiniEndLess() && !GameSetting::isEmergencyRush();
    return isLevel && Row().Status != 0 && GameUtils::CheckUnlockFeature(Row().LevelUnlock) &&
           GameUtils::CheckHasInternet() && MaxController::Instance && Cap().IsOpen();
}

void WinAdvert::Prepare()
{
    const bool offers = CanShow();
    hasBar = offers && Config().ControlGameWin_ABTest != 0;
    btnWatchAds->Object()->Active(offers && !hasBar);
    txtCoinAds->Term("Coin_ads_gamewin", {{"0", GameSetting::GetExactFormat(Row().Index * 100)}});
    btnWatchAds->AddListener(Bound(this, &WinAdvert::OnClickBtnWatchAds));
    btnAdsReward->AddListener(Bound(this, &WinAdvert::OnClickBtnWatchAds));
    btnNothanks->AddListener([] { GameWinController::Instance->OnClickBtnContinue(); });
    if (!hasBar)
        return;
    window->Size(windowSize);
    result->LocalPosition(resultPlace);
    rewards->LocalPosition(rewardsPlace);
}

bool WinAdvert::ShowBar()
{
    if (hasBar)
        bar->Begin(Config().ControlGameWin_ABTest == 1 ? Config().ListBonusReward1 : Config().ListBonusReward2,
                   Config().SpeedLucky);
    return hasBar;
}

void WinAdvert::OnClickBtnWatchAds()
{
    AudioManager::PlaySoundClickBtn();
    if (std::exchange(asked, true))
        return;
    Touchable(false);
    if (hasBar && !bar->IsStopped())
        StartRoutine(StopBar());
    else
        Ask();
}

Routine WinAdvert::StopBar()
{
    constexpr double kSeen = 0.7; // the chosen factor
    bar->Stop();
    co_await Seconds{kSeen};
    Ask();
}

void WinAdvert::Ask()
{
    if (!GameUtils::CheckHasInternet())
    {
        OnClosed(false);
        return UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
    }
    const auto closed = Bound(this, [this](bool watched) { OnClosed(watched); });
    MaxController::Instance->ShowRewardedAd(closed, "GameWinAds", "Click_BtnWatchAds_Gamewin");
}

void WinAdvert::OnClosed(bool watched)
{
    if (watched)
        StartRoutine(Reward());
    else
    {
        asked = false;
        Touchable(true);
    }
}

Routine WinAdvert::Reward()
{
    co_await Seconds{0.1};
    const auto popup = GameWinController::Instance;
    popup->MultiplyCoins(hasBar ? bar->Factor() : Row().Index);
    Cap().Count();
    if (hasBar)
        ByteBrewTracking::TrackAdsRewardComplete({}, Config().ControlGameWin_ABTest == 2 ? "AdsGamewinLucky_type2"
                                                                                         : "AdsGamewinLucky_type1");
    ByteBrewTracking::TrackAdsRewardComplete({}, "AdsGamewin");
    DataManager::GetDataModel().happiness.AddTaskScore(HappinessTask::AdvertWatched, 1);
    btnWatchAds->Object()->Active(false);
    btnAdsReward->Object()->Active(false);
    btnNothanks->Object()->Active(false);
    Touchable(true);
    if (!hasBar)
        co_return;
    co_await Seconds{1};
    popup->OnClickBtnContinue();
}

void WinAdvert::Touchable(bool value) const
{
    for (const auto& button : {btnWatchAds, btnAdsReward, btnNothanks, GameWinController::Instance->btnContinue})
        button->Interactable(value);
}
