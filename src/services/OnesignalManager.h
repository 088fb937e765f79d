#pragma once

#include "foundation/NotBuilt.h"

// Sends messages to players who aren't in the game.
class OnesignalManager
{
public:
    static void SendTag(std::string_view, std::string_view) { NotBuilt("push messages"); } // what the player is like
};
