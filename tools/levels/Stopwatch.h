#pragma once

#include "app/FrameTimes.h"
#include "draw/DrawList.h"
#include "draw/SoftwareRenderer.h"

#include <string>

// Draws each frame of the game and keeps the processor time of each, by what was going on.
class Stopwatch
{
public:
    static inline std::string pictures; // the folder for the last picture of each part; empty for none

    Stopwatch(int width, int height);

    void Part(const std::string& name); // what follows belongs to this part of the game
    void Print();

private:
    static constexpr std::size_t kMost = 100'000;
    struct Times
    {
        double rules = 0, list = 0, pixels = 0;
        double All() const { return rules + list + pixels; }
    };

    double Lap();
    double PartRedrawn() const; // by the last frame, in percent
    void Draw();

    const int width, height;
    double begin = 0;
    std::size_t allocated = 0; // before this frame
    DrawList list;
    SoftwareRenderer renderer;
    std::string part;
    FrameTimes frames{kMost}, allocations{kMost}, redrawn{kMost};
    int above8 = 0, above16 = 0; // frames that took longer, in milliseconds
    Times worst;
};
