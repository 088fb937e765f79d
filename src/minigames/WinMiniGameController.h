#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// The popup of a won mini-game.
class WinMiniGameController final : public Single<WinMiniGameController, PopWindowsBase>
{
};
