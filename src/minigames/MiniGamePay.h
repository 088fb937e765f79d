#pragma once

#include "foundation/GameSetting.h"

// What the chosen level of the scene "MiniGame" pays.
struct MiniGamePay
{
    int coins = 100, gems = 1; // where the table doesn't say it

    static MiniGamePay OfLevel()
    {
        const std::vector<int>& row = GameSetting::RewardNum; // coins, gems
        return row.size() > 1 ? MiniGamePay{row[0], row[1]} : MiniGamePay{};
    }
};
