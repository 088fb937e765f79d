#include "minigames/draw/LoseDrawController.h"

#include "foundation/AudioManager.h"
#include "minigames/LeaveMiniGame.h"
#include "minigames/draw/LineDrawControl.h"

void LoseDrawController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnQuit, &LoseDrawController::QuitGame);
    On(btnRetry, &LoseDrawController::RetryGame);
}

void LoseDrawController::RetryGame()
{
    AudioManager::PlaySoundClickBtn();
    LineDrawControl::Instance->RetryGame();
    OnHide(true);
}

void LoseDrawController::QuitGame()
{
    LeaveMiniGame::ToMap();
    PopWindowsBase::OnClickBtnClose();
}
