#pragma once

#include "foundation/NotBuilt.h"

// The rules of the Great Deals offer.
class GreatDealsManager
{
public:
    static void ResetData() { NotBuilt("Great Deals"); }
};
