#pragma once

#include "foundation/NotBuilt.h"

// The rules of the offer after many lost levels.
class NeverGiveUpManager
{
public:
    static void ResetData() { NotBuilt("the offer Never Give Up"); }
};
