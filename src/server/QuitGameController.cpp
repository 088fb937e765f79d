#include "server/QuitGameController.h"

#include "app/App.h"
#include "foundation/AudioManager.h"

void QuitGameController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    btnCancel->AddListener({this, &QuitGameController::OnClickBtnCancel});
    btnQuit->AddListener({this, &QuitGameController::OnClickBtnQuit});
}

void QuitGameController::RemoveButtonEvents()
{
    PopWindowsBase::RemoveButtonEvents();
    btnCancel->RemoveListeners();
    btnQuit->RemoveListeners();
}

void QuitGameController::OnClickBtnCancel()
{
    AudioManager::PlaySoundClickBtn();
    OnHide(false);
}

void QuitGameController::OnClickBtnQuit()
{
    AudioManager::PlaySoundClickBtn();
    App::Quit();
}
