#pragma once

#include "foundation/NotBuilt.h"

// The rules of the season pass.
class SeasonPassManager
{
public:
    static int ID(); // of the current season
    static void ResetData() { NotBuilt("the season pass"); }
};
