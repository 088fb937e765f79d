#pragma once

#include "foundation/NotBuilt.h"

// The rules of the Happiness board.
class HappinessManager
{
public:
    static void ResetData() { NotBuilt("the Happiness board"); }
};
