/*
 * Shows the three days of the programme and a help panel about it. UpdateUI starts the programme's
 * clock through WelcomeBackManager, then refreshes the time left and the day items once a second.
 * Opening the help queues one tween per step in pops, and closing it empties that list again.
 */
#include "retention/WelcomeBackController.h"

#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameUtils.h"
#include "map/MapButtonController.h"
#include "retention/WelcomeBackManager.h"

void WelcomeBackController::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true});
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
}

void WelcomeBackController::OnDisable()
{
    PopWindowsBase::OnDisable();
    MapButtonController::CheckButton(WelcomeBackManager::kButton);
}

void WelcomeBackController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnInfor, &WelcomeBackController::ClickInfor);
    On(btnCloseInfor, &WelcomeBackController::CloseInfor);
}

void WelcomeBackController::UpdateUI()
{
    // Has to come before the countdown: on the first showing it writes the dates that
    // GetTimeCountDown reads.
    WelcomeBackManager::GetTimeClose();
    Repeat("Countdown", 0, 1, [this] { OnCountdown(); });
    OnCountdown();
}

// A day may begin meanwhile.
void WelcomeBackController::OnCountdown()
{
    txtTimeclose->Text(GameUtils::GetTimeStringUIMap(std::max(0, WelcomeBackManager::GetTimeCountDown())));
    for (const auto& day : lstTask)
        day->SetUIItem();
}

bool WelcomeBackController::OnBackKey()
{
    if (!objInfor->Active())
        return false;
    CloseInfor();
    return true;
}

void WelcomeBackController::ClickInfor()
{
    constexpr float kApart = 0.1f;
    AudioManager::PlaySoundClickBtn();
    objInfor->Active(true);
    pops.clear();
    // The steps follow at 0.2, 0.3, 0.4 seconds and so on.
    float delay = 2 * kApart;
    for (const auto& step : lstobj)
    {
        ShowPopupAnimation(step, delay);
        delay += kApart;
    }
}

void WelcomeBackController::ShowPopupAnimation(const Ref<GameObject>& object, float delayShow)
{
    constexpr float kSeconds = 0.4f;
    object->Scale(0);
    pops.push_back(ScaleTo(object, 1, kSeconds).Delay(delayShow).Curve(Ease::OutBack));
}

void WelcomeBackController::CloseInfor()
{
    AudioManager::PlaySoundClickClose();
    // Stopped first, so that no waiting tween goes on scaling a step after the panel is hidden.
    for (Tween& pop : std::exchange(pops, {}))
        pop.Kill();
    objInfor->Active(false);
}
