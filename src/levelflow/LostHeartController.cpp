/*
 * Runs the popup for lives. UpdateUI sets up the groups and starts a routine that calls CountDown
 * every second, which shows either the time to the next life or, once the lives are full, only the
 * OK group. Changes of the lives come back through onHeartChange and start this anew. The start of
 * the recovery is parsed from stored text and kept until its period ends. Adverts are limited by a
 * stored count and time, which static methods reach without an open popup.
 */
#include "levelflow/LostHeartController.h"

#include "data/DataManager.h"
#include "data/HeartController.h"
#include "foundation/AudioManager.h"
#include "foundation/DateTimeUtils.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/MonoExtensions.h"
#include "foundation/TableGameConfig.h"
#include "foundation/TimeUtils.h"
#include "map/MapButtonController.h"
#include "offers/EventRacingIAPController.h"
#include "popups/TopbarManager.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "seasonal/DataHappinessTask.h"
#include "services/ByteBrewTracking.h"
#include "services/MaxController.h"
#include "store/Purchase.h"

namespace
{
const TableGameConfig& Config()
{
    return GameConfigManager::Instance->tableGameConfig;
}

void SetIcon(const Ref<Image>& image, REWARD_TYPE type, REWARD_SIZE size)
{
    // Without a matching icon the image keeps the one it has.
    if (const SpriteName icon = GameUtils::GetRewardIcon(type, size))
        image->Sprite(icon);
}
}

void LostHeartController::OnFirstFrame()
{
    DataManagerEvent::onHeartChange += {this, &LostHeartController::UpdateUI};
    ShowTopbar({.showGem = true, .showCoin = true, .showHeart = true});
    // The navigation is told to hide only when the map is really on screen.
    const auto map = MapButtonController::Instance;
    if (map && map->Object()->ActiveInTree())
        EventDispatcher::Instance.Dispatch(EventName::HideNavi);
}

void LostHeartController::OnDestroy()
{
    PopWindowsBase::OnDestroy();
    // Undoes the subscription of OnFirstFrame, so that the event no longer reaches a popup that is
    // gone.
    DataManagerEvent::onHeartChange -= {this, &LostHeartController::UpdateUI};
}

void LostHeartController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnBuy, &LostHeartController::OnClickBtnBuy);
    On(btnWatchAds, &LostHeartController::OnClickBtnWatchAds);
    On(btnOK, &LostHeartController::OnClickBtnClose);
}

void LostHeartController::UpdateUI()
{
    PopWindowsBase::UpdateUI();
    DataManager::CheckResetNewDay();
    // Starts from the state for missing lives; the CountDown at the end corrects it when they are
    // full.
    groupOK->Active(false);
    groupBuy->Active(true);
    groupWatchAds->Active(CanShowBtnWatchAds());
    SetIcon(imgIconHeart, REWARD_TYPE::HEART, REWARD_SIZE::LARGE);
    SetIcon(imgGem, REWARD_TYPE::GEM, REWARD_SIZE::SMALL);
    if (iapController)
        iapController->SetActionOnBuySuccess(Bound(this, [this] { OnClickBtnClose(); }));
    // This runs again at each change of the lives, and without the stop a further routine would
    // tick beside the old one each time.
    countDownCoroutine.Stop();
    countDownCoroutine = MonoExtensions::InvokeRepeatingSafe(
        Ref<Component>(this), [this] { CountDown(); }, RealSeconds{1}, RealSeconds{1});
    // The routine first ticks after a second, so this fills the labels at once. It must follow the
    // start, because ShowFull may have to stop the routine just begun.
    CountDown();
}

void LostHeartController::CountDown()
{
    txtHeartQuantity->Text(std::to_string(HeartController::GetCurrentHeart()));
    if (HeartController::CheckMaxHeart())
        return ShowFull();
    // Parses only when no valid time is held. If the text can't be read, the next tick tries again
    // and the time label stays as it is.
    if (!parsedRecoverTime)
        parsedRecoverTime = DateTimeUtils::TryParseExactFormat(HeartController::GetTimeHeart(), recoverTime);
    if (parsedRecoverTime)
        ShowTimeLeft();
    txtPriceGem->Text(std::to_string(Config().HeartPrice));
}

// Ends the ticking for good; only another UpdateUI starts it again.
void LostHeartController::ShowFull()
{
    countDownCoroutine.Stop();
    txtTimeCountdown->Term("Heart_full");
    groupWatchAds->Active(false);
    groupBuy->Active(false);
    groupOK->Active(true);
}

void LostHeartController::ShowTimeLeft()
{
    const double passed = DateTime::UtcNow() - recoverTime;
    // Of 1800 seconds, 100.7 passed leave 1700. A start that lies ahead of the clock counts as
    // zero passed, so the time never shows more than the full period.
    const int left = HeartController::GetRestoreTime() - static_cast<int>(std::max(passed, 0.0));
    // Clearing the flag makes the next CountDown read the stored time again, which is how a new
    // period is picked up.
    if (left < 1 || passed < 0)
        parsedRecoverTime = false; // a new period has begun, or is about to
    if (left < 1)
        return;
    txtTimeCountdown->Term("Heart_egained", {{"0", GameUtils::GetTimeStringUIMap(left)}});
}

void LostHeartController::OnClickBtnBuy()
{
    AudioManager::PlaySoundClickBtn();
    // The popup closes in either case; when the purchase fails, the offer for what is missing gets
    // a callback that opens it again.
    const Purchase life{.price = Config().HeartPrice, .changeType = "BuyHeart", .detail = "BuyHeart"};
    if (life.Buy())
        HeartController::AddHeart(1, true);
    else
        life.OfferMissing([] { UIController::InitUILostHeart(); });
    OnHide(true);
}

// Built anew from the keys and the configuration at each call, so asking whether an advert is open
// and counting one work on the same stored values.
AdvertCap LostHeartController::Adverts()
{
    return {DataKey::CommonKey::HeartAdsCount, DataKey::CommonKey::HeartAdsNextTime, Config().HeartAdsQuantity,
            Config().HeartAdsTime};
}

void LostHeartController::OnClickBtnWatchAds()
{
    AudioManager::PlaySoundClickBtn();
    if (!GameUtils::CheckHasInternet())
        return UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
    // Captures nothing, because the popup may be gone by the time the advert ends; the reward goes
    // through static methods.
    const auto reward = [](bool earned)
    {
        if (earned)
            GiveHearts();
    };
    MaxController::Instance->ShowRewardedAd(reward, "HeartAds", "Click_PopupHeart");
}

void LostHeartController::GiveHearts()
{
    // Counted before the hearts are added, so a redraw through onHeartChange already sees the new
    // count.
    SaveHeartAdsState();
    HeartController::AddHeart(Config().HeartAdsReward, true);
    ByteBrewTracking::TrackAdsRewardComplete({}, "AdsPopupHeart");
    DataManager::GetDataModel().happiness.AddTaskScore(HappinessTask::AdvertWatched, 1);
    // During a level the popup closes so that play can go on; elsewhere it stays open without the
    // advert. With no popup left, the hearts are given all the same.
    if (Instance && GameSetting::STATE_GAME == StateGame::GAMEPLAY)
        Instance->OnHide(true);
    else if (Instance)
        Instance->groupWatchAds->Active(false);
}
