#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// The box for the stars of a finished part of the map.
class UIRewardBox final : public Single<UIRewardBox, PopWindowsBase>
{
};
