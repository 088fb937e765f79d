#pragma once

#include "LevelPlayer.h"

// Somebody's first levels, from a fresh install on, and how often he lost each.
struct FirstLevels
{
    static constexpr int kLast = 40; // there is no hint hand after the first hospital
    static constexpr int kMostLosses = 5;

    int reached = 0;
    std::array<int, kLast> losses{};

    int MostLosses() const { return *std::ranges::max_element(losses); }

    // Until he has reached that level, has lost one too often, or doesn't get on.
    static FirstLevels Play(int level, int seed, PlayManner manner);
};

// Plays with several seeds and prints how it went; false when somebody didn't reach the level.
bool PlayBeginners(int count, int level, PlayManner manner);
