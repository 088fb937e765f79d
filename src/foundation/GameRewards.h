#pragma once

#include "foundation/GameRewardItem.h"

// Lists of rewards.
class GameRewards
{
public:
    // One list with everything of both. Only what is counted is added up, and only for the same world map:
    // outfit parts, avatars and frames stand by themselves, since their quantity is an id.
    static std::vector<GameRewardItem> TotalGameReward(std::vector<GameRewardItem> lst1,
                                                       std::vector<GameRewardItem> lst2);
};
