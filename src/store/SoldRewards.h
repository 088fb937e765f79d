#pragma once

#include "foundation/GameRewardItem.h"

#include <optional>
#include <string>

// What the player saw when he bought a product. He gets just that, even if the purchase comes through only after the
// game was started again and the offer has changed.
class SoldRewards
{
public:
    static void Remember(const std::string& product, const std::vector<GameRewardItem>& rewards);
    static std::optional<std::vector<GameRewardItem>> Take(const std::string& product); // forgets them
};
