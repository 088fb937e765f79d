/*
 * Bends a line between two points and cuts it into 20 points. Through joins two Catmull-Rom pieces
 * at the middle point, and repeats the first and last point where a neighbour is lacking.
 */
#include "popups/FlightPath.h"

namespace
{
constexpr int kSteps = 10; // between two points

// Between b and c, coming from a and going on to d.
Vec2 Smooth(Vec2 a, Vec2 b, Vec2 c, Vec2 d, float t)
{
    return (b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * (t * t) + (b * 3 - a - c * 3 + d) * (t * t * t)) / 2;
}
}

Vec2 FlightPath::Middle(Vec2 start, Vec2 end, float curve)
{
    const Vec2 middle = Mix(start, end, 0.5f);
    if (curve == 0 || start.y == end.y)
        return middle;
    // From 0 0 to 10 4, a curve of -1 gives the corner 10 0. A curve of 0.5 goes halfway from 5 2
    // to the corner 0 4, which is 2.5 3.
    const bool atEndOfWidth = (start.y < end.y) == (curve < 0);
    const Vec2 corner = atEndOfWidth ? Vec2{end.x, start.y} : Vec2{start.x, end.y};
    return Mix(middle, corner, std::min(std::abs(curve), 1.0f));
}

std::vector<Vec2> FlightPath::Through(Vec2 start, Vec2 middle, Vec2 end)
{
    std::vector<Vec2> points;
    for (int i = 1; i <= kSteps; ++i)
        points.push_back(Smooth(start, start, middle, end, static_cast<float>(i) / kSteps));
    // Starts at 1 again, since the first piece already ended on the middle point.
    for (int i = 1; i <= kSteps; ++i)
        points.push_back(Smooth(start, middle, end, end, static_cast<float>(i) / kSteps));
    return points;
}
