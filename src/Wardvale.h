#pragma once

#include "app/Game.h"

// This game, for the engine to run and for tests to play.
Game Wardvale();
