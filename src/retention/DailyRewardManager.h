#pragma once

#include "foundation/NotBuilt.h"

// The rules of the daily reward for watching adverts.
class DailyRewardManager
{
public:
    static void ResetData() { NotBuilt("the daily reward for adverts"); }
};
