/*
 * Computes places on a circle through both ends, and how fast to pass along it. The distance
 * between the ends is also the radius, so they form an equilateral triangle with the centre.
 */
#include "popups/FlightArc.h"

namespace
{
constexpr float kSweep = -3.1415927f / 3; // clockwise, so that it bulges upwards on the way to the right
constexpr float kSlowPart = 0.4f, kSlowness = 1.5f;
}

FlightArc::FlightArc(Vec2 start, Vec2 end) : end(end), radius(Distance(start, end))
{
    const Vec2 way = end - start;
    // From 0 0 to 10 0 the centre is 5 -8.66, and the angle runs from 120 down to 60 degrees.
    centre = start + way / 2 + Vec2{way.y, -way.x} * std::sqrt(0.75f);
    from = std::atan2(start.y - centre.y, start.x - centre.x);
}

Vec2 FlightArc::At(float progress) const
{
    if (progress >= 1 || radius == 0)
        return end;
    const float angle = from + progress * kSweep;
    return centre + Vec2{std::cos(angle), std::sin(angle)} * radius;
}

float FlightArc::Next(float progress, float frameTime, float seconds)
{
    if (seconds <= 0)
        return 1;
    // Up to 0.4 a frame counts for less, so the whole takes 0.4 * 1.5 + 0.6 = 1.2 times the given
    // seconds.
    return progress + frameTime / (progress < kSlowPart ? kSlowness * seconds : seconds);
}
