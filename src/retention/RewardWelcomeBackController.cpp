/*
 * Shows the welcome-back reward with its three timed extras and, on a claim, leads on to the
 * board. The contents come from the reward table, while WelcomeBackManager decides whether the
 * claim counts. After that the reward popup opens, and the callback it receives opens the board.
 */
#include "retention/RewardWelcomeBackController.h"

#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameUtils.h"
#include "map/MapButtonController.h"
#include "popups/ItemReward.h"
#include "popups/UIController.h"
#include "retention/TableRewardWCB.h"
#include "retention/WelcomeBackManager.h"
#include "store/IAPRewardController.h"

namespace
{
const TableRewardWCB& Table()
{
    return GameConfigManager::Instance->tableRewardWCB;
}
}

void RewardWelcomeBackController::OnFirstFrame()
{
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
}

void RewardWelcomeBackController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnClaim, &RewardWelcomeBackController::ClaimReward);
}

void RewardWelcomeBackController::UpdateUI()
{
    // Pairs each percentage with its time, so index 0 fills the first label of both lists; an
    // Extra_1 of 50 reads "50%". Each list needs three labels, or at() throws.
    const std::pair<int, int> extras[] = {
        {Table().Extra_1, Table().Time_1}, {Table().Extra_2, Table().Time_2}, {Table().Extra_3, Table().Time_3}};
    for (std::size_t i = 0; i < std::size(extras); ++i)
    {
        const auto& [percent, seconds] = extras[i];
        txtReward.at(i)->Text(std::to_string(percent) + "%");
        txtTime.at(i)->Text(GameUtils::GetTimeString("%hh:%mm:%ss", seconds));
    }
    groupReward->DestroyChildren();
    for (const GameRewardItem& reward : Table().Rewards)
        ItemReward::Create(ItemGroup, groupReward, reward);
}

void RewardWelcomeBackController::ClaimReward()
{
    AudioManager::PlaySoundClickBin();
    if (!WelcomeBackManager::ClaimStart())
        return OnHide(true);
    // Moves the hide callback out, so that closing this screen finds none to run and the board
    // gets it instead. It has to happen before OnHide.
    const auto showBoard = [closed = std::exchange(onHideCallBack, {})]
    { UIController::InitUIWelcomeBack({}, {}, {}, closed); };
    IAPRewardController::Open(Table().Rewards, showBoard);
    OnHide(false);
}
