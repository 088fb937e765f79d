/*
 * Introduces the race and takes the player into it. On first showing, OnFirstFrame also brings up
 * the explanation after a second. UpdateUI already asks to join in the background; Play asks again
 * if that hasn't succeeded, behind a loading screen. OnJoined then opens the race or a warning,
 * and this popup closes either way.
 */
#include "events/EventRacingIntroController.h"

#include "core/Callbacks.h"
#include "events/EventRacingManager.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameUtils.h"
#include "foundation/MonoExtensions.h"
#include "map/MapButtonController.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "popups/WarningController.h"

void EventRacingIntroController::OnFirstFrame()
{
    if (MapButtonController::Instance)
        EventDispatcher::Instance.Dispatch(EventName::HideNavi);
    MonoExtensions::EverySecond(this, &EventRacingIntroController::ShowTime);
    if (EventRacingManager::FirstTimeShowIntro() == 1)
        return;
    // Marked at once, so the explanation won't come a second time even if the player leaves before
    // it opens.
    EventRacingManager::FirstTimeShowIntro(1);
    MapButtonController::CheckButton("btnEventRacing");
    StartRoutine(Explain());
}

Routine EventRacingIntroController::Explain()
{
    co_await Seconds{1};
    // Play may have been pressed during that second; the explanation would then come up over the
    // popup that follows.
    if (!isLeaving)
        UIController::InitUIEventRacingInfo();
}

void EventRacingIntroController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnPlay, &EventRacingIntroController::Play);
}

void EventRacingIntroController::UpdateUI()
{
    PopWindowsBase::UpdateUI();
    // No callback here: a failure stays silent, and Play reports it if it happens again.
    EventRacingManager::JoinGroup();
    const int kind = EventRacingManager::IDEvent();
    // Kinds count from 1, so kind 1 takes icon 0.
    if (kind >= 1 && kind <= static_cast<int>(lstIcon.size()))
        icon->Sprite(lstIcon[static_cast<std::size_t>(kind - 1)]);
    txtContent->Term("EventRacing/Content" + std::to_string(kind));
}

void EventRacingIntroController::ShowTime()
{
    const int left = EventRacingManager::CountTime(EventRacingManager::TimeEnd());
    // At 0 it already says that the race has ended.
    if (left > 0)
        txtTimeCountdown->Text(GameUtils::GetTimeStringUIMap(left));
    else
        txtTimeCountdown->Term("IAP/Ended");
}

void EventRacingIntroController::Play()
{
    constexpr float kLongest = 20; // seconds
    // The first press sets the flag and goes on; later ones find it set and stop here, so there is
    // one request and one following popup.
    if (std::exchange(isLeaving, true))
        return;
    AudioManager::PlaySoundClickBtn();
    // A player who has joined needs no request and no loading screen.
    if (EventRacingManager::JoinEvent() == 1)
        return OnJoined({});
    UIController::InitUILoading(kLongest);
    const auto answered = [this](std::optional<WARNING_TYPE> problem)
    {
        UIController::DestroyLoading();
        OnJoined(problem);
    };
    EventRacingManager::JoinGroup(Bound(this, answered));
}

// What comes next on the map waits for the popup that follows this one.
void EventRacingIntroController::OnJoined(std::optional<WARNING_TYPE> problem)
{
    // Taken out before OnHide, so that hiding this popup doesn't run it; it moves on to the
    // warning or the race.
    auto next = std::exchange(onHideCallBack, {});
    if (problem)
        UIController::Instance->OpenPopupWindows(
            UIConstants::UIWarning, [type = *problem](Ref<WarningController> popup) { popup->SetTextContent(type, 0); },
            {}, {}, std::move(next));
    else
        UIController::InitUIEventRacing({}, {}, {}, std::move(next));
    OnHide(true);
}
