/*
 * Settles a run as soon as its popup is created: OnCreate turns the background, moves the rank on,
 * books what was claimed and then draws it. SaveReward has to come before LoadReward, which reads
 * the Rewards list that it fills. Both buttons give Close to the claiming of coins and gems as its
 * callback, and Close either gets another run ready or leaves for the map.
 */
#include "minigames/run/NextMinigameRun.h"

#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "minigames/LeaveMiniGame.h"
#include "minigames/run/MiniGameRunController.h"

namespace
{
const MiniGameRunController& Run()
{
    return *MiniGameRunController::Instance;
}
}

void NextMinigameRun::OnCreate()
{
    PopWindowsBase::OnCreate();
    AudioManager::Sound_Win_MiniGame();
    // Swaps 1 and 2; a value that is neither becomes 2.
    GameSetting::BackGroundMiniGameRunner(GameSetting::BackGroundMiniGameRunner() == 2 ? 1 : 2);
    RaiseRank();
    SaveReward();
    LoadReward();
}

void NextMinigameRun::RaiseRank()
{
    const int rank = GameSetting::RankMinigameRun();
    // With a maxRank of 5, rank 4 becomes 5 and rank 5 begins again at 0.
    GameSetting::RankMinigameRun(rank < Run().data.maxRank ? rank + 1 : 0);
}

void NextMinigameRun::SaveReward()
{
    using enum REWARD_TYPE;
    // Kinds with a quantity of 0 are left out, so LoadReward draws no empty booster.
    for (const auto type : {COIN, GEM, ROCKET, CLEANMACHINE, DOCTORSKILL, DOUBLEREVENUE, ROBOTSERVICE, SUPERMACHINE,
                            FREEZE, INFINITY_HEART})
        if (const int quantity = Run().Claimed(type); quantity != 0)
            Rewards.push_back({.type = type, .quantity = quantity});
    constexpr const char* kReason = "Reward_CpmpleteGameRun"; // sic: reports know it so
    GameUtils::SaveListGameRewardItem(Rewards, kReason, TYPE_ECONOMY::EARN, kReason, false);
}

void NextMinigameRun::LoadReward()
{
    txtPoint->Text(std::to_string(Run().totalPointClaim));
    txtPoint->Object()->Active(Run().totalPointClaim != 0);
    objBoost->DestroyChildren(1); // but for the model
    itemBoost->Object()->Active(false);
    for (const GameRewardItem& reward : Rewards)
    {
        // OnEnable shows coins and gems on their own, so the row is left to the other kinds.
        if (reward.type == REWARD_TYPE::COIN || reward.type == REWARD_TYPE::GEM)
            continue;
        imgBoost->Sprite(GameUtils::GetRewardIcon(reward.type, REWARD_SIZE::LARGE));
        itemBoost->Text(GameUtils::GetRewardQuantityFormat(reward.type, reward.quantity));
        // The model is filled before it is copied, so the copy takes its picture and number along;
        // only the copy is switched on.
        itemBoost->Object()->Copy(objBoost)->Active(true);
    }
}

void NextMinigameRun::OnEnable()
{
    PopWindowsBase::OnEnable();
    rewards->Show(Run().Claimed(REWARD_TYPE::COIN), Run().Claimed(REWARD_TYPE::GEM));
}

void NextMinigameRun::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true, .showHeart = true}, false);
}

void NextMinigameRun::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnClaim, &NextMinigameRun::OnClaim);
    On(btnQuit, &NextMinigameRun::ClickQuit);
}

void NextMinigameRun::OnClaim()
{
    rewards->Claim([this] { Close(true); });
}

void NextMinigameRun::ClickQuit()
{
    rewards->Claim([this] { Close(false); });
}

void NextMinigameRun::Close(bool isCountinue)
{
    if (isCountinue)
    {
        MiniGameRunController::Instance->RestartGame();
        return OnHide(true);
    }
    LeaveMiniGame::ToMap();
    HideOnceCovered();
}
