#pragma once

#include "core/Geometry.h"

// How people walk: straight ahead, until they stand exactly on the point.
class Steps
{
public:
    static bool IsAt(Vec2 a, Vec2 b)
    {
        const Vec2 way = b - a;
        return way.x * way.x + way.y * way.y < 1e-10f;
    }

    static Vec2 Towards(Vec2 from, Vec2 to, float length)
    {
        const float distance = Distance(from, to);
        return distance <= length ? to : from + (to - from) * (length / distance);
    }

    static float Rocket(); // how much faster the booster makes nurse and doctors; 1 without it
};
