/*
 * Staying, or tapping outside, clears the controller's isPause before the window closes. Leaving
 * quits through that controller if there is one, or goes to the map directly, then reports the
 * quit and hides the window.
 */
#include "minigames/UIQuitMinigame.h"

#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "minigames/LeaveMiniGame.h"
#include "minigames/PullPinGameController.h"
#include "services/ByteBrewTracking.h"
#include "services/MyFirebaseTracking.h"

void UIQuitMinigame::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnLeave, &UIQuitMinigame::Leave);
    On(btnStay, &UIQuitMinigame::OnClickBtnClose);
}

void UIQuitMinigame::OnClickBtnClose()
{
    if (PullPinGameController::Instance)
        PullPinGameController::Instance->isPause = false;
    PopWindowsBase::OnClickBtnClose();
}

// Does not go through OnClickBtnClose, so isPause is not cleared here. The button is locked first,
// so that a second tap on it cannot quit and report twice.
void UIQuitMinigame::Leave()
{
    btnLeave->Interactable(false);
    AudioManager::PlaySoundClickBtn();
    if (PullPinGameController::Instance)
        PullPinGameController::Instance->QuitGameplay();
    else
        LeaveMiniGame::ToMap();
    MyFirebaseTracking::TrackLevelEndMinigame(GameSetting::IDMiniGame, MyFirebaseTracking::LevelEnd::Quit, 0);
    ByteBrewTracking::CustomEventTracking("QuitMiniGame", {{"Level", std::to_string(GameSetting::LevelMiniGame)},
                                                           {"IDMiniGame", std::to_string(GameSetting::IDMiniGame)}});
    HideOnceCovered();
}
