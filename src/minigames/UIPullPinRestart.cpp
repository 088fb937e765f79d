/*
 * Closing this window, by btnRetry or a tap outside, clears isPause so that the game goes on,
 * while btnCancel quits the game instead.
 */
#include "minigames/UIPullPinRestart.h"

#include "foundation/AudioManager.h"
#include "minigames/PullPinGameController.h"
#include "services/ByteBrewTracking.h"

void UIPullPinRestart::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnCancel, &UIPullPinRestart::OnClickBtnBack);
    On(btnRetry, &UIPullPinRestart::OnClickBtnRestart);
}

void UIPullPinRestart::OnClickBtnClose()
{
    if (PullPinGameController::Instance)
        PullPinGameController::Instance->isPause = false;
    PopWindowsBase::OnClickBtnClose();
}

void UIPullPinRestart::OnClickBtnRestart()
{
    AudioManager::PlaySoundClickBtn();
    if (ByteBrewTracking::step == 30)
        ByteBrewTracking::TrackUserOpenToCompleteLevel1(31);
    OnClickBtnClose();
}

// Hides through OnHide and not OnClickBtnClose, because the latter would clear isPause and set the
// game going again while it is being left.
void UIPullPinRestart::OnClickBtnBack()
{
    AudioManager::PlaySoundClickBtn();
    if (PullPinGameController::Instance)
        PullPinGameController::Instance->QuitGameplay();
    OnHide(false);
}
