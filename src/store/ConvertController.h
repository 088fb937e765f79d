#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "store/INSUFFICIENT_TYPE.h"

// Would offer coins for gems anywhere. StoreAISmallController does it now.
class ConvertController final : public Single<ConvertController, PopWindowsBase>
{
public:
    void SetUIAndData(INSUFFICIENT_TYPE, int, const std::function<void()>&, bool) {}
};
