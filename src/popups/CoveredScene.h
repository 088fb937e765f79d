#pragma once

#include "draw/FrameBudget.h"

// A new scene behind the loading picture. While this lives, its pictures get most of each frame.
class CoveredScene
{
public:
    CoveredScene() = default;
    ~CoveredScene() { FrameBudget::IsCovered(false); }
    CoveredScene(const CoveredScene&) = delete;
    CoveredScene& operator=(const CoveredScene&) = delete;

    // To be asked once a frame. Nobody should wait for the last picture, so it is true after a fifth of a second.
    bool IsSharp()
    {
        constexpr int kMostFrames = 12;
        const bool isFirst = frames++ == 0; // in which the scene starts, which takes long enough
        const bool isSharp = !isFirst && (frames > kMostFrames || !FrameBudget::WasLate());
        FrameBudget::IsCovered(!isFirst && !isSharp);
        return isSharp;
    }

private:
    int frames = 0;
};
