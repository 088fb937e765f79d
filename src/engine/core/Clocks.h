#pragma once

#include <cstdint>

// Every time that the game reads. A test sets them by hand and steps them.
class Clocks
{
public:
    static double Game();      // seconds of game time, which a frame moves by 0.1 at most
    static double Real();      // seconds since the start, also while the game is paused
    static float FrameTime();  // game seconds of this frame
    static double FrameReal(); // real seconds of this frame
    static std::int64_t Frame();

    static double Utc();               // the device's clock: seconds since 1970
    static std::int64_t LocalOffset(); // seconds that the device's local time is ahead of UTC

    // Moves game time on by the real time that went by; the engine calls it once a frame.
    static void BeginFrame();

    // From now on time moves only by Step.
    static void SetByHand(double utc, std::int64_t localOffset = 0);
    static void Step(double seconds);
    static void SetUtc(double utc);
};
