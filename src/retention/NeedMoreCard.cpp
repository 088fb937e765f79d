/*
 * Sends a player who lacks cards into a level: the button closes this popup and, if open, the
 * achievements, then presses the map's play button.
 */
#include "retention/NeedMoreCard.h"

#include "foundation/EventDispatcher.h"
#include "map/MapButtonController.h"
#include "retention/AchievementController.h"

void NeedMoreCard::OnFirstFrame()
{
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
}

void NeedMoreCard::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnPlay, &NeedMoreCard::onClickPlay);
}

void NeedMoreCard::onClickPlay()
{
    OnHideAnimation(false, false); // whatever would follow on the map gives way to the level
    if (AchievementController::Instance)
        AchievementController::Instance->OnHideAnimation(false, false);
    // Needs the map to be there, so this popup belongs on it.
    MapButtonController::Instance->ClickBtnPlay();
}
