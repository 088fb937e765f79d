#pragma once

#include "foundation/NotBuilt.h"

// The rules of the season pass.
class SeasonPassManager
{
public:
    static void ResetData() { NotBuilt("the season pass"); }
};
