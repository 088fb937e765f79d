#pragma once

#include "foundation/NotBuilt.h"

// The rules of the offer after some lost levels.
class DontGiveUpManager
{
public:
    static inline int typeLose = 0; // why the last level was lost

    static void ResetData() { NotBuilt("the offer Do Not Give Up"); }
};
