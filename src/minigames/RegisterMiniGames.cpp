#include "minigames/RegisterMiniGames.h"

#include "foundation/GameSetting.h"
#include "minigames/PullPinGameController.h"
#include "minigames/UIGameLosePullPin.h"
#include "minigames/UIGameWinPullPin.h"
#include "minigames/UIPullPinRestart.h"
#include "minigames/WinMiniGameController.h"
#include "popups/BackKey.h"
#include "popups/UIController.h"
namespace
{
// In the game of pins it pauses and resumes.
bool PausePins()
{
    const auto game = PullPinGameController::Instance;
    if (!game || GameSetting::STATE_GAME == StateGame::GAMEPLAY)
        return false;
    if (WinMiniGameController::Instance || UIGameWinPullPin::Instance || UIGameLosePullPin::Instance)
        return true;
    if (!std::exchange(game->isPause, true))
        UIController::InitUIRestartGameplayMiniGame();
    else if (UIPullPinRestart::Instance)
        UIPullPinRestart::Instance->OnClickBtnClose();
    return true;
}
}

void RegisterMiniGames()
{
    RegisterMiniGamesTables();
    RegisterSmallGames();
    BackKey::Add(PausePins);
}
