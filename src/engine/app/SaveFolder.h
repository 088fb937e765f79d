#pragma once

#include "app/Game.h"

#include <filesystem>

// Where the player's files are kept unless he says otherwise.
class SaveFolder
{
public:
    static constexpr const char* kStore = "preferences.db"; // in it

    // The save of a game that was called otherwise moves along.
    static std::filesystem::path Find(const Game& game);
};
