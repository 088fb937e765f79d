/*
 * Fills the cells from one row of the reward table and hides those for which the row has no
 * reward.
 */
#include "levelflow/DifficultyRewards.h"

#include "foundation/GameConfigManager.h"
#include "foundation/GameUtils.h"
#include "levelflow/TableRewardLevel.h"
#include "ui/Image.h"
#include "ui/Label.h"

void DifficultyRewards::Show(int value)
{
    difficult = value;
    const auto& rows = GameConfigManager::Instance->tableRewardLevel.datas;
    // Difficulty 1 is row 0. Difficulty 0 gives -1, which turns into a huge index, fails the range
    // check and hides all cells.
    const auto row = static_cast<std::size_t>(difficult - 1);
    const std::size_t count = row < rows.size() ? rows[row].Rewards.size() : 0;
    for (std::size_t i = 0; i < cells.size(); ++i)
    {
        cells[i]->Active(i < count);
        if (i >= count)
            continue;
        const GameRewardItem& reward = rows[row].Rewards[i];
        cells[i]->GetBelow<Image>()->Sprite(GameUtils::GetRewardIcon(reward.type, REWARD_SIZE::SMALL));
        cells[i]->GetBelow<Label>()->Text("+" + std::to_string(reward.quantity));
    }
}
