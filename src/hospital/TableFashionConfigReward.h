#pragma once

#include "foundation/TableFiles.h"

// The parts of an outfit that an event gives as a whole.
struct FashionConfigRewardData
{
    int Reward = 0;
    std::vector<int> List_id;
};
FIELDS(FashionConfigRewardData, Reward, List_id)

struct TableFashionConfigReward
{
    static constexpr const char* TABLE_NAME = "FashionConfigReward";
    using Rows = OrderedMap<int, FashionConfigRewardData>;
    static Rows LoadLocalCfg();
};
