/*
 * Offers another try or a way out after a lost pin game, and passes the choice to the game's
 * controller if there is one.
 */
#include "minigames/UIGameLosePullPin.h"

#include "foundation/AudioManager.h"
#include "minigames/PullPinGameController.h"

void UIGameLosePullPin::OnCreate()
{
    PopWindowsBase::OnCreate();
    nurse->LoadIndexSkin(false, false, 0);
}

void UIGameLosePullPin::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnRetry, &UIGameLosePullPin::ClickRetry);
    On(btnSkip, &UIGameLosePullPin::ClickSkip);
}

void UIGameLosePullPin::ClickRetry()
{
    AudioManager::PlaySoundClickBtn();
    // Retry hides the popup before the game restarts, whereas Skip quits the game first.
    OnHide(true);
    if (PullPinGameController::Instance)
        PullPinGameController::Instance->RetryGame();
}

void UIGameLosePullPin::ClickSkip()
{
    AudioManager::PlaySoundClickBtn();
    if (PullPinGameController::Instance)
        PullPinGameController::Instance->QuitGameplay();
    OnHide(true);
}
