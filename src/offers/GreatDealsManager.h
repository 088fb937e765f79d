#pragma once

#include "foundation/NotBuilt.h"

// The rules of the Great Deals offer.
class GreatDealsManager
{
public:
    static bool CanShowButton() { return false; }
    static void ResetData() { NotBuilt("Great Deals"); }
};
