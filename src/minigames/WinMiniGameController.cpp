/*
 * Marks the mini-game as won and pays for it when the window is created, then shows the same
 * amounts each time it is enabled. The continue button only starts the flight of the rewards;
 * WonRewards calls Leave when that is over, which quits the game and hides the window. The payment
 * therefore does not depend on the player tapping anything.
 */
#include "minigames/WinMiniGameController.h"

#include "core/Clocks.h"
#include "core/Input.h"
#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "minigames/MiniGamePay.h"
#include "minigames/PullPinGameController.h"
#include "minigames/UIGameWinPullPin.h"
#include "services/ByteBrewTracking.h"

void WinMiniGameController::OnCreate()
{
    PopWindowsBase::OnCreate();
    LoadGameWin();
}

void WinMiniGameController::LoadGameWin()
{
    // In another game state nothing is marked or paid. The payment also needs a live
    // PullPinGameController, while the mark does not.
    if (GameSetting::STATE_GAME != StateGame::MINIGAME)
        return;
    DataManager::SetTutorial("MiniLevel:" + std::to_string(GameSetting::IDMiniGame), 1);
    if (PullPinGameController::Instance)
        MiniGamePay{GameSetting::rewardCoin, GameSetting::rewardGem}.Give("MiniGame");
}

void WinMiniGameController::OnEnable()
{
    PopWindowsBase::OnEnable();
    AudioManager::Sound_Win_MiniGame();
    animStarCongratulation->Play("animBanerWinminigame");
    rewards->Show(GameSetting::rewardCoin, GameSetting::rewardGem);
}

void WinMiniGameController::OnFirstFrame()
{
    UIGameWinPullPin::SetKeyWinMiniGame();
    ShowTopbar({.showGem = true, .showCoin = true}, false);
    ByteBrewTracking::TrackLevelMiniComplete();
}

void WinMiniGameController::OnFrame()
{
    constexpr float kAfterTouch = 3;
    const bool touched = Input::TouchBegan();
    // A touch puts the wait back to 3 seconds, whatever was left of the 7.5 at the start. Once
    // btnContinue is locked the hand stays hidden, even with the time run out.
    timeShowHand = touched ? kAfterTouch : timeShowHand - Clocks::FrameTime();
    objHand->Active(timeShowHand <= 0 && btnContinue->Interactable());
}

void WinMiniGameController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnContinue, &WinMiniGameController::OnClickBtnContinue);
}

void WinMiniGameController::OnClickBtnContinue()
{
    btnContinue->Interactable(false);
    // A tap on close leads here too and is not stopped by the locked button, but Claim ignores a
    // second call.
    rewards->Claim([this] { Leave(); });
}

void WinMiniGameController::Leave()
{
    if (PullPinGameController::Instance)
        PullPinGameController::Instance->QuitGameplay();
    OnHide(false);
}
