#pragma once

#include "app/FrameTimes.h"
#include "draw/DrawList.h"
#include "draw/SoftwareRenderer.h"

#include <chrono>
#include <string>

// Draws each frame of the game and keeps the time of each, by what was going on.
class Stopwatch
{
public:
    Stopwatch(int width, int height);

    void Part(const std::string& name); // what follows belongs to this part of the game
    void Print() const;

private:
    static constexpr std::size_t kMost = 100'000;
    struct Times
    {
        double rules = 0, list = 0, pixels = 0;
        double All() const { return rules + list + pixels; }
    };

    double Lap();
    void Draw();

    const int width, height;
    std::chrono::steady_clock::time_point begin;
    std::size_t allocated = 0; // before this frame
    DrawList list;
    SoftwareRenderer renderer;
    std::string part;
    FrameTimes frames{kMost}, allocations{kMost};
    Times worst;
};
