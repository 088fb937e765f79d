#pragma once

#include "foundation/NotBuilt.h"

// The Endless Treasure event.
class EventEndLessController
{
public:
    static void ResetData() { NotBuilt("Endless Treasure"); }
};
