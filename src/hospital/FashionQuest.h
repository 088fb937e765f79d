#pragma once

#include "foundation/NotBuilt.h"

// The panel of the quest for outfit parts.
class FashionQuest
{
public:
    static void SetPos(int) { NotBuilt("the quest for outfit parts"); }
};
