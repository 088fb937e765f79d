#pragma once

#include "draw/DrawList.h"

// A point of a stroke, as a brush leaves it.
struct StripPoint
{
    Vec2 at; // in the world
    float width;
    Color color;
};

// Draws a smooth stroke through all points, with round ends and corners.
void DrawStrip(DrawList& list, std::span<const StripPoint> points);
