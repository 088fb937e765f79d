#pragma once

#include <chrono>

// How long a frame may prepare pictures and letters that are seen for the first time. What would come too late looks
// simpler for a frame or two.
class FrameBudget
{
public:
    static void StayOnTime(); // otherwise all is ready at once
    static bool StaysOnTime();
    static bool IsCovered();
    static void IsCovered(bool covered); // nobody sees the new pictures yet: then most of a frame is theirs
    static void Begin();                 // of the next frame

    // Asked before something is prepared; then WasLate tells of it. What is missed more may spend more.
    static bool IsSpent(double times = 1);
    static void Spend(); // all of it
    static bool WasLate();

    // What is prepared while it lives.
    class Preparation
    {
    public:
        Preparation() = default;
        ~Preparation();
        Preparation(const Preparation&) = delete;
        Preparation& operator=(const Preparation&) = delete;

    private:
        const std::chrono::steady_clock::time_point begin = std::chrono::steady_clock::now();
    };
};
