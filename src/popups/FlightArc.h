#pragma once

#include "core/Geometry.h"

// The way of things that fly to a counter: a sixth of a circle, first slowly.
class FlightArc
{
public:
    FlightArc(Vec2 start, Vec2 end);

    Vec2 At(float progress) const; // 0 to 1
    // The progress one frame later; a flight over that many seconds takes a little longer, since it begins slowly.
    static float Next(float progress, float frameTime, float seconds);

private:
    Vec2 end, centre;
    float radius, from;
};
