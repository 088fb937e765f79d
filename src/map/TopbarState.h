#pragma once

// What the top bar shows above one popup.
struct TopbarState
{
    int worldmapID = 1, currentState = 0;
    bool showGem = false, showCoin = false, showUsd = false, showHeart = false, showCard = false, blockClick = false;
};
