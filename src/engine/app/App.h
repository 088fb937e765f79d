#pragma once

#include "app/Game.h"

#include <span>

// Runs a game in its window until the player closes it.
class App
{
public:
    // Gives the exit code of the program.
    static int Run(const Game& game, std::span<char* const> arguments);
    // Ends after this frame, with such an exit code.
    static void Quit(int code = 0);
};
