#pragma once

#include "foundation/TableFiles.h"

// The thanks for an opinion about the game.
struct TableRewardRate
{
    std::vector<int> ListID, RewardID; // types and quantities

    static constexpr const char* TABLE_NAME = "FreeRewardRate";
    static TableRewardRate LoadLocalCfg();
};
FIELDS(TableRewardRate, ListID, RewardID)
