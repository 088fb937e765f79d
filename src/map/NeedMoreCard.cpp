/*
 * Dispatches HideNavi on its first frame; its play button hides this popup, then the achievements
 * if they are there, before the map's own play click runs.
 */
#include "map/NeedMoreCard.h"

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
    OnHideAnimation(true, false);
    if (AchievementController::Instance)
        AchievementController::Instance->OnHideAnimation(true, false);
    MapButtonController::Instance->ClickBtnPlay();
}
