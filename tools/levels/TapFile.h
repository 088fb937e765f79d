#pragma once

#include "app/TestGame.h"

#include <string>

// A level played from a text:
//
//     level 3
//     2.5 patient1        what is tapped, and when: seconds since the level began
//     7   wait            only lets the time pass
class TapFile
{
public:
    // Throws std::runtime_error with the line that can't be played.
    static void Play(TestGame& game, const std::string& text);
};
