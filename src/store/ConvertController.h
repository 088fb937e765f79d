#pragma once

#include "core/Single.h"
#include "foundation/NotBuilt.h"
#include "popups/PopWindowsBase.h"
#include "store/INSUFFICIENT_TYPE.h"

// Offers coins for gems when there are too few.
class ConvertController final : public Single<ConvertController, PopWindowsBase>
{
public:
    void SetUIAndData(INSUFFICIENT_TYPE, int, const std::function<void()>&, bool) { NotBuilt("coins for gems"); }
};
