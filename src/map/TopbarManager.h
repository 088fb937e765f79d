#pragma once

#include "foundation/NotBuilt.h"
#include "foundation/SingletonPersistent.h"

// Owns the top bar, and remembers what it showed below each popup.
class TopbarManager final : public SingletonPersistent<TopbarManager>
{
public:
    void HideTopbarMap() { NotBuilt("the top bar"); }
    void ShowTopbarFull(bool, bool, bool) { NotBuilt("the top bar"); } // blockClick, addToLists, updateCoinGem
    void UpdateTopBarState() { NotBuilt("the top bar"); }
};
