#pragma once

#include "core/Single.h"
#include "foundation/NotBuilt.h"
#include "ui/Image.h"

// The bar at the top of the map with everything the player owns.
class TopbarMapController final : public Single<TopbarMapController>
{
public:
    Ref<GameObject> transformHeart, transformCoin, transformGem; // where rewards land
    Ref<Image> imgHeart, imgCoin, imgGem;
    Ref<GameObject> objbox; // where all others do

    void HideInfoKeyCard() {} // the tip about keys and cards
    void UpdateCard() { NotBuilt("the top bar"); }
    void UpdateFullTopbar() { NotBuilt("the top bar"); }
};
FIELDS(TopbarMapController, transformHeart, transformCoin, transformGem, imgHeart, imgCoin, imgGem, objbox)
