#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// The pause of the game of pins.
class UIPullPinRestart final : public Single<UIPullPinRestart, PopWindowsBase>
{
};
