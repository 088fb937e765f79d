/*
 * Wires the two answers of the quit question: one hides the popup, the other ends the app.
 */
#include "popups/QuitGameController.h"

#include "app/App.h"
#include "foundation/AudioManager.h"

void QuitGameController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnCancel, &QuitGameController::OnClickBtnCancel);
    On(btnQuit, &QuitGameController::OnClickBtnQuit);
}

void QuitGameController::OnClickBtnCancel()
{
    AudioManager::PlaySoundClickBtn();
    // With false the popup goes without running its hide callback.
    OnHide(false);
}

void QuitGameController::OnClickBtnQuit()
{
    AudioManager::PlaySoundClickBtn();
    App::Quit();
}
