#pragma once

#include "core/Fields.h"

// The present for updating the game. Timed rewards are in minutes.
struct ItemThankUpdate
{
    std::vector<int> ListID, ListReward;
};
FIELDS(ItemThankUpdate, ListID, ListReward)
