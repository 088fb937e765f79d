/*
 * Tests a touch against an area by bringing the point into the object's own space, measured from
 * the area's middle, so that each shape is compared with plain, unturned numbers.
 */
#include "ui/TapArea.h"

#include "core/GameObject.h"

bool TapArea::Holds(Vec2 world) const
{
    const Vec2 scale = Object()->WorldScale();
    if (scale.x == 0 || scale.y == 0)
        return false;
    const Vec2 point = Object()->ToLocal(world) - offset;
    switch (shape)
    {
    case TapShape::Box:
        return std::abs(point.x) <= size.x / 2 && std::abs(point.y) <= size.y / 2;
    case TapShape::Circle:
        return point.Length() <= radius;
    case TapShape::Polygon:
        return IsInPolygon(point);
    }
    return false;
}

// A ray from the point crosses the outline an odd number of times.
bool TapArea::IsInPolygon(Vec2 point) const
{
    bool inside = false;
    // Without points the start value of `last` wraps round, but the loop body doesn't run.
    for (std::size_t i = 0, last = points.size() - 1; i < points.size(); last = i++)
    {
        const Vec2 a = points[i], b = points[last];
        // The first test passes only if the ends differ in height, so the division after it is not
        // by zero.
        if ((a.y > point.y) != (b.y > point.y) && point.x < a.x + (b.x - a.x) * (point.y - a.y) / (b.y - a.y))
            inside = !inside;
    }
    return inside;
}
