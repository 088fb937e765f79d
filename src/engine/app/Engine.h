#pragma once

#include "app/Game.h"

#include <memory>

class Pack;

// Makes the engine ready, with or without a window: names its components and hooks its folders into the frame.
void SetUpEngine();

// The same, and names the game's components.
void SetUpEngine(const Game& game);

// The packs of the game, as the build made them.
std::vector<std::shared_ptr<Pack>> OpenBuiltPacks(const Game& game);
