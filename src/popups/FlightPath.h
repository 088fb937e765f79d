#pragma once

#include "core/Geometry.h"

#include <vector>

// The curved way of a flying reward.
class FlightPath
{
public:
    // The point through which it bends: a curve of -1 or 1 goes through a corner of the rectangle between the ends.
    static Vec2 Middle(Vec2 start, Vec2 end, float curve);

    // A smooth line from the first through the second to the third point, without the first one.
    static std::vector<Vec2> Through(Vec2 start, Vec2 middle, Vec2 end);
};
