#include "figure/Swing.h"

#include <algorithm>

namespace
{
constexpr float kPull = 170;      // towards the place of rest, per second²
constexpr float kDrag = 9;        // per second
constexpr float kLongest = 0.02f; // a step, in seconds
constexpr float kFarthest = 30;   // degrees
constexpr float kJump = 1.5f;     // lengths; more than this is a new place, not a movement

float Angle(Vec2 v)
{
    return std::atan2(v.y, v.x) * 57.29578f;
}
}

float Swing::Follow(Vec2 joint, Vec2 end, float seconds)
{
    if (!hangs || Distance(tip, end) > kJump * Distance(joint, end))
    {
        hangs = true;
        tip = end;
        speed = {};
    }
    for (float left = seconds; left > 0; left -= kLongest)
    {
        const float step = std::min(left, kLongest);
        speed += ((end - tip) * kPull - speed * kDrag) * step;
        tip += speed * step;
    }
    const float turn = std::remainder(Angle(end - joint) - Angle(tip - joint), 360.0f);
    return std::clamp(turn, -kFarthest, kFarthest);
}
