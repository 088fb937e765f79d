#pragma once

#include "data/BOOST_TYPE.h"
#include "foundation/GameRewardItem.h"

#include <optional>

// What holds for rewards of every kind.
class GameRewards
{
public:
    // Of which booster it is some, or a time of free use.
    static std::optional<BOOST_TYPE> BoosterOf(REWARD_TYPE type);

    static bool IsTimed(REWARD_TYPE type); // the quantity is seconds

    // Whether the quantity says which outfit part, avatar or frame it is, and not how much.
    static bool HoldsAnId(REWARD_TYPE type);

    // One list with everything of both. Only what is counted is added up, and only for the same world map:
    // what holds an id stands by itself.
    static std::vector<GameRewardItem> TotalGameReward(std::vector<GameRewardItem> lst1,
                                                       std::vector<GameRewardItem> lst2);
};
