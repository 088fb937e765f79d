#pragma once

#include "core/Single.h"
#include "ui/PopWindowsBase.h"

// The popup of a won game of pins.
class UIGameWinPullPin final : public Single<UIGameWinPullPin, PopWindowsBase>
{
};
