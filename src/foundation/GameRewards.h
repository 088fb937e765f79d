#pragma once

#include "foundation/GameRewardItem.h"

// What holds for rewards of every kind.
class GameRewards
{
public:
    // Whether the quantity says which outfit part, avatar or frame it is, and not how much.
    static bool HoldsAnId(REWARD_TYPE type);

    // One list with everything of both. Only what is counted is added up, and only for the same world map:
    // what holds an id stands by itself.
    static std::vector<GameRewardItem> TotalGameReward(std::vector<GameRewardItem> lst1,
                                                       std::vector<GameRewardItem> lst2);
};
