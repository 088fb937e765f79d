#pragma once

#include "app/Game.h"

#include <filesystem>

// What a player is told when the game can't be opened: there is no window yet that could say it.
class StartFailure
{
public:
    static void Show(const Game& game, const std::exception& error);
    static std::string Explain(const Game& game, const std::exception& error);
};
