#pragma once

#include "core/Single.h"
#include "ui/PopWindowsBase.h"

// The popup of a won mini-game.
class WinMiniGameController final : public Single<WinMiniGameController, PopWindowsBase>
{
};
