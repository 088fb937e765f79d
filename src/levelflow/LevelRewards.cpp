/*
 * Adds up the configured rewards of one row into the coin, gem and key totals of GameSetting,
 * which LevelPay::OfThisLevel later reads.
 */
#include "levelflow/LevelRewards.h"

#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "levelflow/TableRewardLevel.h"

void LevelRewards::Load(int difficult)
{
    // Cleared before the early return, so that a difficulty without a row doesn't leave the last
    // level's totals standing.
    GameSetting::rewardCoin = GameSetting::rewardGem = GameSetting::collectedKey = 0;
    const auto& rows = GameConfigManager::Instance->tableRewardLevel.datas;
    // Difficulty 2 reads rows[1]. A negative one becomes a huge unsigned number and fails the
    // range check.
    const std::size_t row = GameSetting::IsEndLess() ? 1 : difficult;
    if (row < 1 || row > rows.size())
        return;
    for (const GameRewardItem& reward : rows[row - 1].Rewards)
        if (reward.type == REWARD_TYPE::COIN)
            GameSetting::rewardCoin += reward.quantity;
        else if (reward.type == REWARD_TYPE::GEM)
            GameSetting::rewardGem += reward.quantity;
        else if (reward.type == REWARD_TYPE::KEY)
            GameSetting::collectedKey += reward.quantity;
}
