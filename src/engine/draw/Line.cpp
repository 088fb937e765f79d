/*
 * Turns a line's points into a strip in world space, blending width and color by the number of the
 * point, not by distance.
 */
#include "draw/Line.h"

#include "core/GameObject.h"
#include "draw/Strip.h"

void Line::Draw(DrawList& list)
{
    if (points.size() < 2)
        return;
    const Affine& at = Object()->World();
    const float scale = std::hypot(at.a, at.b);
    const float lastWidth = endWidth < 0 ? width : endWidth;
    const Color lastColor = endColor.a < 0 ? color : endColor;
    std::vector<StripPoint> strip;
    strip.reserve(points.size());
    for (std::size_t i = 0; i < points.size(); ++i)
    {
        // Needs two points, or it would divide by 0. With three, the values are 0, 0.5 and 1.
        const float way = static_cast<float>(i) / static_cast<float>(points.size() - 1);
        strip.push_back({at * points[i], Mix(width, lastWidth, way) * scale, Mix(color, lastColor, way)});
    }
    DrawStrip(list, strip);
}
