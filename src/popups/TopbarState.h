#pragma once

#include "core/GameObject.h"

// What the top bar shows above one popup.
struct TopbarState
{
    bool showGem = false, showCoin = false, showUsd = false, showHeart = false, showCard = false;
    bool blockClick = true;     // its buttons lead nowhere
    Ref<GameObject> popup = {}; // to which this belongs
};
