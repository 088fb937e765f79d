#pragma once

#include "foundation/TableFiles.h"

// A bundle of coins, gems and boosters drawn by chance.
struct ConfigRewardData
{
    std::string Random;
    int Coin = 0, Gem = 0, Boost = 0;
};
FIELDS(ConfigRewardData, Random, Coin, Gem, Boost)

// What reward boxes draw from.
struct TableRewardConfig
{
    std::vector<ConfigRewardData> AdsMap, Mystery, KeyReward, SmileReward, FaceBook;

    static constexpr const char* TABLE_NAME = "RewardConfig";
    static TableRewardConfig LoadLocalCfg();
};
FIELDS(TableRewardConfig, AdsMap, Mystery, KeyReward, SmileReward, FaceBook)
