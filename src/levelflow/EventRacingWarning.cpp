/*
 * Stands between a popup that leaves the level and the leaving itself while there are racing
 * points to lose. The cross clears the points and calls the handler of the popup named by
 * typeWarning; the button and the back key only close the warning.
 */
#include "levelflow/EventRacingWarning.h"

#include "events/EventRacingManager.h"
#include "foundation/AudioManager.h"
#include "levelflow/NeedMoreController.h"
#include "levelflow/QuitGameplayController.h"
#include "levelflow/RestartGameplayController.h"

bool EventRacingWarning::IsNeeded()
{
    return EventRacingManager::TakesPart() && EventRacingManager::score > 0;
}

void EventRacingWarning::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnOK, &EventRacingWarning::Stay);
}

void EventRacingWarning::Stay()
{
    AudioManager::PlaySoundClickBtn();
    OnHide(true);
}

bool EventRacingWarning::OnBackKey()
{
    Stay();
    return true;
}

void EventRacingWarning::OnClickBtnClose()
{
    // Cleared before the handlers below run, so IsNeeded is already false for them.
    EventRacingManager::score = 0;
    PopWindowsBase::OnClickBtnClose();
    if (typeWarning == Kind::Quit && QuitGameplayController::Instance)
        QuitGameplayController::Instance->QuitGame();
    else if (typeWarning == Kind::Restart && RestartGameplayController::Instance)
        RestartGameplayController::Instance->OnClickBtnRestart();
    else if (typeWarning == Kind::NoHelp && NeedMoreController::Instance)
        NeedMoreController::Instance->OnClickBtnClose();
}
