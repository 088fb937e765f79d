#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// Shows what was bought or won, and flies it to the top bar.
class IAPRewardController final : public Single<IAPRewardController, PopWindowsBase>
{
};
