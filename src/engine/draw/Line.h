#pragma once

#include "draw/Drawable.h"

// A line through any number of points.
class Line final : public Drawable
{
public:
    std::vector<Vec2> points;           // as the object sees them
    float width = 0.1f;                 // at its start, in the object's measure
    float endWidth = -1;                // below 0: the same
    Color color, endColor{1, 1, 1, -1}; // an alpha below 0: the same

    void Draw(DrawList& list) override;
};
FIELDS(Line, points, width, endWidth, color, endColor)
