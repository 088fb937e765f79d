#pragma once

#include "core/Single.h"
#include "foundation/NotBuilt.h"
#include "popups/PopWindowsBase.h"

// Sells gems where some are missing.
class StoreSmallController final : public Single<StoreSmallController, PopWindowsBase>
{
public:
    void SetData(int) { NotBuilt("the small gem store"); } // gems that are missing
};
