#pragma once

#include "app/Game.h"

// Makes the engine ready, with or without a window: names its components and hooks its folders into the frame.
void SetUpEngine();

// The same, and names the game's components.
void SetUpEngine(const Game& game);
