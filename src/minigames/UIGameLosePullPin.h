#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// The popup of a lost game of pins.
class UIGameLosePullPin final : public Single<UIGameLosePullPin, PopWindowsBase>
{
};
