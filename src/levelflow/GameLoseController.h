#pragma once

#include "core/Single.h"
#include "ui/PopWindowsBase.h"

// The popup of a lost level.
class GameLoseController final : public Single<GameLoseController, PopWindowsBase>
{
};
