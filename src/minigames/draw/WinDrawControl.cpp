#include "minigames/draw/WinDrawControl.h"

#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "minigames/LeaveMiniGame.h"
#include "minigames/draw/LineDrawControl.h"
#include "services/MyFirebaseTracking.h"

void WinDrawControl::OnCreate()
{
    PopWindowsBase::OnCreate();
    AudioManager::Sound_Win_MiniGame();
    txtBtn->Term(GameSetting::isCompleted ? "Continue" : "MiniGame/Taptoclaim");
    DataManager::SetTutorial(DataKey::CommonKey::DrawCompleted + std::to_string(GameSetting::IDGameDraw), 1);
    SaveReward();
    ShowPicture();
}

void WinDrawControl::SaveReward()
{
    if (GameSetting::rewardCoin > 0)
        Rewards.emplace_back(REWARD_TYPE::COIN, GameSetting::rewardCoin);
    if (GameSetting::rewardGem > 0)
        Rewards.emplace_back(REWARD_TYPE::GEM, GameSetting::rewardGem);
    GameUtils::SaveListGameRewardItem(Rewards, "Reward_DrawOneline", TYPE_ECONOMY::EARN,
                                      "Reward_DrawOnelineReward_DrawOneline", false);
    MyFirebaseTracking::TrackLevelEndMinigame(DataManager::m_DataCurrency().TotalLevelMiniGamePullPin() - 1,
                                              MyFirebaseTracking::LevelEnd::Won, GameSetting::rewardCoin);
}

void WinDrawControl::ShowPicture()
{
    if (!LineDrawControl::Instance)
        return;
    const auto drawn = LineDrawControl::Instance->figure->picture;
    picture->Skin(drawn->skins.front());
    picture->Play(drawn->animation);
}

void WinDrawControl::OnEnable()
{
    PopWindowsBase::OnEnable();
    rewards->Show(GameSetting::rewardCoin, GameSetting::rewardGem);
}

void WinDrawControl::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true, .showHeart = true}, false);
}

void WinDrawControl::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnClaim, &WinDrawControl::OnClaim);
}

void WinDrawControl::OnClaim()
{
    if (GameSetting::isCompleted)
        Leave();
    else
        rewards->Claim([this] { Leave(); });
}

void WinDrawControl::Leave()
{
    if (std::exchange(leaves, true))
        return;
    LeaveMiniGame::ToMap();
    HideOnceCovered();
}
