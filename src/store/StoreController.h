#pragma once

#include "core/Single.h"
#include "foundation/NotBuilt.h"
#include "foundation/TYPE_POPUP.h"
#include "popups/PopWindowsBase.h"

// The store with everything that is for sale.
class StoreController final : public Single<StoreController, PopWindowsBase>
{
public:
    std::string locationShow; // from where it was opened
    TYPE_POPUP typeShow = TYPE_POPUP::CLICK_OPEN;
    bool scrolling = false;

    // With how much is missing.
    void OpenStoreCoins(int) { NotBuilt("the store"); }
    void OpenStoreGems(int) { NotBuilt("the store"); }
    void OpenTabBoost() { NotBuilt("the store"); }
};
