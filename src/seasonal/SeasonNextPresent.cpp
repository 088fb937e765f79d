#include "seasonal/SeasonNextPresent.h"

#include "core/Callbacks.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameUtils.h"
#include "popups/UIController.h"
#include "seasonal/DataSeasonPass.h"
#include "seasonal/SeasonPassManager.h"
#include "seasonal/TableSeasonPassReward.h"

namespace
{
bool IsSpecial(const std::vector<GameRewardItem>& rewards)
{
    return rewards.size() > 1 || (rewards.size() == 1 && (rewards.front().type == REWARD_TYPE::AVATAR ||
                                                          rewards.front().type == REWARD_TYPE::FRAME));
}
}

void SeasonNextPresent::OnCreate()
{
    btnLevelReward->AddListener(Bound(this, &SeasonNextPresent::ShowBubble));
}

void SeasonNextPresent::SetLevelReward()
{
    const int level = SeasonPassManager::Record().Level;
    for (const SSPRewardData& row : GameConfigManager::Instance->tableSSPReward.datas)
        if (row.Level - 1 > level &&
            (Show(row, row.FreeRewards, sprChestFree) || Show(row, row.GoldRewards, sprChestGold)))
            return Object()->Active(true);
    Object()->Active(false);
}

bool SeasonNextPresent::Show(const SSPRewardData& row, const std::vector<GameRewardItem>& candidates,
                             const SpriteName& chest)
{
    if (!IsSpecial(candidates))
        return false;
    const bool several = candidates.size() > 1;
    const GameRewardItem& first = candidates.front();
    const SpriteName box = row.Level < SeasonPassManager::data().MaxRankFree ? sprGiftBox : chest;
    rewards = candidates;
    btnLevelReward->Get<Image>()->Sprite(
        several ? box : GameUtils::GetRewardIcon(first.type, REWARD_SIZE::LARGE, first.quantity));
    btnLevelReward->Interactable(several);
    txtLevelReward->Term("Season/Level", {{"0", std::to_string(row.Level)}});
    return true;
}

void SeasonNextPresent::ShowBubble()
{
    AudioManager::PlaySoundClickBtn();
    UIController::ShowBubbleReward({.direction = BR_DIRECTION_TYPE::TOP,
                                    .parent = Object(),
                                    .posSpawn = btnLevelReward->Object()->Position() - Vec2{0, 0.5f},
                                    .rewards = rewards,
                                    .opener = btnLevelReward});
}
