#pragma once

#include "core/Single.h"
#include "foundation/NotBuilt.h"

// The bar at the top of the map with everything the player owns.
class TopbarMapController final : public Single<TopbarMapController>
{
public:
    void HideInfoKeyCard() {} // the tip about keys and cards
    void UpdateCard() { NotBuilt("the top bar"); }
};
