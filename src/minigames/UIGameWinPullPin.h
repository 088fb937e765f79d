#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// The popup of a won game of pins.
class UIGameWinPullPin final : public Single<UIGameWinPullPin, PopWindowsBase>
{
};
