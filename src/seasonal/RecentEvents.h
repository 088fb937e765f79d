#pragma once

#include "data/DataManagerBase.h"

#include <vector>

// Which events of a kind the player took part in last. What he has in them is kept: while a device's clock is wrong
// another month begins, and then the right one comes back.
class RecentEvents
{
public:
    // The event `id` begins, or goes on, after `before`. Returns those that are too long ago to be kept.
    static std::vector<int> Begin(DataManagerBase& module, std::string_view key, int before, int id);
};
