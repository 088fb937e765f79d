/*
 * Runs the popup that hands out the daily surprises. UpdateUI draws the state and starts the
 * countdown; a click either gives the free surprise at once or shows an advert whose result comes
 * back to Watched. Both ways end in Give, which draws, counts, saves and shows the rewards.
 * Watched and Give are static and check Instance, because the advert may outlast the popup. The
 * rules and counters themselves are in DailyRewardManager.
 */
#include "retention/DailyRewardController.h"

#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameUtils.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "retention/DailyRewardManager.h"
#include "seasonal/DataHappinessTask.h"
#include "services/ByteBrewTracking.h"
#include "services/MaxController.h"
#include "store/IAPRewardController.h"
#include "ui/Image.h"

namespace
{
constexpr const char* kCountdown = "Countdown";

void Score(HappinessTask task)
{
    DataManager::GetDataModel().happiness.AddTaskScore(task, 1);
}
}

void DailyRewardController::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true, .showHeart = true});
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
}

void DailyRewardController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnWatch, &DailyRewardController::OnClickBtnWatch);
}

void DailyRewardController::UpdateUI()
{
    // Goes before the countdown: through CanWatchAds it also stores a missing end of the day,
    // which the countdown then reads.
    SetUI();
    Repeat(kCountdown, 0, 1, [this] { OnCountdownTime(); });
}

void DailyRewardController::SetUI()
{
    // While an advert is awaited the button stays grey, even if surprises are left.
    const bool canWatch = !isWaiting && DailyRewardManager::CanWatchAds();
    const bool isFree = DailyRewardManager::CurrentTimes() == 0;
    txtCount->Text(std::to_string(DailyRewardManager::CurrentTimes()) + "/" +
                   std::to_string(DailyRewardManager::MaxTimes()));
    btnWatch->Interactable(canWatch);
    btnWatch->Get<Image>()->Sprite(canWatch ? sprBtnGreen : sprBtnGray);
    groupFree->Active(isFree);
    groupWatch->Active(!isFree);
}

void DailyRewardController::OnCountdownTime()
{
    const int left = DailyRewardManager::GetTimeCountDown();
    if (left > 0)
        return txtTimeCountdown->Text(GameUtils::GetTimeStringUIMap(left));
    // Also reached with -1, when no end is known. The timer cancels itself, and SetUI greys the
    // button because the day's end has passed.
    txtTimeCountdown->Term("IAP/Ended");
    Cancel(kCountdown);
    SetUI();
}

void DailyRewardController::OnClickBtnWatch()
{
    // Asked again at the click, since the day may have ended or an advert may have been requested
    // after the button was last drawn.
    if (isWaiting || !DailyRewardManager::CanWatchAds())
        return;
    AudioManager::PlaySoundClickBtn();
    if (DailyRewardManager::CurrentTimes() == 0)
        return Give();
    // Checked before isWaiting is set; otherwise the warning would leave the button locked with no
    // advert to unlock it.
    if (!GameUtils::CheckHasInternet())
        return UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
    isWaiting = true;
    SetUI();
    MaxController::Instance->ShowRewardedAd(Watched, "DailyRewardAds", "Click_PopupDailyReward");
}

// Also when the popup is gone: the player has earned it.
void DailyRewardController::Watched(bool earned)
{
    // Cleared before Give, whose SetUI would otherwise still draw the button as waiting.
    if (Instance)
        Instance->isWaiting = false;
    if (earned)
    {
        Score(HappinessTask::AdvertWatched);
        Give();
    }
    else if (Instance)
        Instance->SetUI();
}

void DailyRewardController::Give()
{
    constexpr const char* kReason = "Reward_AdsDailyReward";
    // Counts for the free surprise too, unlike AdvertWatched, which Watched adds only after an
    // advert.
    Score(HappinessTask::DailyAdvertWatched);
    // The draw must come before SaveData, because it reads the count to choose between free and
    // advert rows and to number its own entry. With a count of 0 it draws a free row and notes it
    // as time 1; only then does the count become 1.
    const auto rewards = DailyRewardManager::RandomReward();
    DailyRewardManager::SaveData();
    GameUtils::SaveListGameRewardItem(rewards, kReason, TYPE_ECONOMY::EARN, kReason, false);
    if (Instance)
        Instance->SetUI();
    IAPRewardController::Open(rewards);
    ByteBrewTracking::TrackAdsRewardComplete({}, "AdsDailyReward");
}
