#pragma once

#include "foundation/NotBuilt.h"

// The rules of the Special Offer.
class SpecialOfferManager
{
public:
    static bool CanShowButton() { return false; }
    static void ResetData() { NotBuilt("the Special Offer"); }
};
