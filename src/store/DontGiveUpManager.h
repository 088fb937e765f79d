#pragma once

#include "foundation/NotBuilt.h"

// The rules of the offer after some lost levels.
class DontGiveUpManager
{
public:
    static void ResetData() { NotBuilt("the offer Do Not Give Up"); }
};
