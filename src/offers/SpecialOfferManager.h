#pragma once

#include "foundation/NotBuilt.h"

// The rules of the Special Offer.
class SpecialOfferManager
{
public:
    static void ResetData() { NotBuilt("the Special Offer"); }
};
