/*
 * Reads what the chosen level pays and books it as earned coins and gems. OfLevel needs both
 * amounts: a list with only 50 in it gives the defaults, 100 coins and 1 gem.
 */
#include "minigames/MiniGamePay.h"

#include "data/DataManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TYPE_ECONOMY.h"

MiniGamePay MiniGamePay::OfLevel()
{
    const std::vector<int>& row = GameSetting::RewardNum; // coins, gems
    return row.size() > 1 ? MiniGamePay{row[0], row[1]} : MiniGamePay{};
}

void MiniGamePay::Give(const char* reason) const
{
    const std::string level = std::to_string(GameSetting::LevelMiniGame);
    DataManager::AddWorldmapCoin(GameSetting::IDWorldMap, coins, reason, "Reward_Winlevel" + level, TYPE_ECONOMY::EARN,
                                 false);
    DataManager::m_DataCurrency().AddGem(gems, TYPE_ECONOMY::EARN, reason, "Reward_WinMiniGame", false);
}
