#pragma once

#include "app/FrameTimes.h"
#include "draw/DrawList.h"
#include "draw/Text.h"

// Shows developers how fast the game runs.
class Overlay
{
public:
    // How long the work of the last frame took, without waiting for the screen.
    void Add(double milliseconds, const DrawFrame& frame);
    void Draw(DrawList& list);

private:
    void Write();

    FrameTimes times{240};
    std::size_t quads = 0, runs = 0;
    int untilWritten = 0;
    std::string text;
    TextLayout layout;
};
