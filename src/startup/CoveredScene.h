#pragma once

#include "draw/FrameBudget.h"

// A new scene behind the loading picture. While this lives, its pictures get most of each frame.
class CoveredScene
{
public:
    CoveredScene() { FrameBudget::IsCovered(true); }
    ~CoveredScene() { FrameBudget::IsCovered(false); }
    CoveredScene(const CoveredScene&) = delete;
    CoveredScene& operator=(const CoveredScene&) = delete;

    // To be asked once a frame. Nobody should wait for the last picture, so it is true after a fifth of a second.
    bool IsSharp()
    {
        constexpr int kMostFrames = 12;
        return frames++ > 0 && (frames > kMostFrames || !FrameBudget::WasLate());
    }

private:
    int frames = 0;
};
