#pragma once

#include "app/Game.h"

// The game, as the engine runs it.
Game SunnyWard();
