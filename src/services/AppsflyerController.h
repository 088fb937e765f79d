#pragma once

#include "foundation/NotBuilt.h"

#include <string>

// Tells the service that knows from which advert a player came.
class AppsflyerController
{
public:
    static void CustomEvent(const std::string&) { NotBuilt("the attribution service"); }
    static void TrackInAppPurchase(float, const std::string&) { NotBuilt("the attribution service"); } // dollars
};
