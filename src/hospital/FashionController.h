#pragma once

#include "core/GameObject.h"
#include "core/Single.h"
#include "foundation/NotBuilt.h"
#include "popups/PopWindowsBase.h"

// The wardrobe.
class FashionController final : public Single<FashionController, PopWindowsBase>
{
public:
    Ref<GameObject> objBuyDone; // seen after a purchase

    bool OnBackKey() override
    {
        const bool bought = objBuyDone && objBuyDone->ActiveInTree();
        if (bought)
            CloseBuyComplete();
        return bought;
    }
    void CloseBuyComplete() { NotBuilt("the wardrobe"); }
};
