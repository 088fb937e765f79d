#pragma once

#include "foundation/NotBuilt.h"

// The gift for a row of wins or losses.
class MysteriousGiftController
{
public:
    static void ResetData() { NotBuilt("the mysterious gift"); }
};
