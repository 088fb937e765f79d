#pragma once

#include "core/Geometry.h"
#include "foundation/GameRewardItem.h"

#include <functional>

// A reward that the player has already flies to the top bar, whose counter moves when it lands.
class ClaimFlight
{
public:
    static void Start(REWARD_TYPE type, Vec2 from, std::function<void()> landed);
};
