#include "minigames/WinMiniGameController.h"

#include "core/Clocks.h"
#include "core/Input.h"
#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TYPE_ECONOMY.h"
#include "hospital/GameData.h"
#include "minigames/PullPinGameController.h"
#include "services/ByteBrewTracking.h"
#include "storage/Preferences.h"

void WinMiniGameController::OnCreate()
{
    PopWindowsBase::OnCreate();
    LoadGameWin();
}

void WinMiniGameController::LoadGameWin()
{
    if (GameSetting::STATE_GAME != StateGame::MINIGAME)
        return;
    DataManager::SetTutorial("MiniLevel:" + std::to_string(GameSetting::IDMiniGame), 1);
    if (!PullPinGameController::Instance)
        return;
    constexpr const char* kReason = "MiniGame";
    DataManager::AddWorldmapCoin(GameSetting::IDWorldMap, GameSetting::rewardCoin, kReason,
                                 "Reward_Winlevel" + std::to_string(GameSetting::LevelMiniGame), TYPE_ECONOMY::EARN,
                                 false);
    DataManager::m_DataCurrency().AddGem(GameSetting::rewardGem, TYPE_ECONOMY::EARN, kReason, "Reward_WinMiniGame",
                                         false);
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
    Preferences::SetInt("SkipMiniLevel" + std::to_string(GameData::OnGetLevel()), 1);
    ShowTopbar({.showGem = true, .showCoin = true}, false);
    ByteBrewTracking::TrackLevelMiniComplete();
}

void WinMiniGameController::OnFrame()
{
    constexpr float kAfterTouch = 3;
    const bool touched = std::ranges::any_of(Input::Touches(), &Touch::began);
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
    rewards->Claim([this] { Leave(); });
}

void WinMiniGameController::Leave()
{
    if (PullPinGameController::Instance)
        PullPinGameController::Instance->QuitGameplay();
    OnHide(false);
}
