#pragma once

#include "draw/Renderer.h"

#include <array>

// A value that changes evenly over the picture: at the middle of pixel x, y it is x * alongX + y * alongY + start.
struct Slope
{
    double alongX = 0, alongY = 0, start = 0;

    double At(int x, int y) const { return x * alongX + y * alongY + start; }
};

// A convex shape with three or four corners, made ready to be filled row by row.
class RasterShape
{
public:
    // Both are false when nothing of it would be seen.
    bool SetTriangle(const Texture* picture, const ScreenRect& clip, const std::array<const ScreenVertex*, 3>& corners);
    // Only for corners that IsQuad.
    bool SetQuad(const Texture* picture, const ScreenRect& clip, const std::array<const ScreenVertex*, 4>& corners);

    // Whether the corners are a parallelogram of one colour, with the picture lying in it the same way.
    static bool IsQuad(const std::array<const ScreenVertex*, 4>& corners);

    bool Hides(const ScreenRect& area) const { return solid && bounds.Holds(area); }
    // The pixels of a row that belong to the shape, from begin to before end.
    void Row(int y, int& begin, int& end) const;

    const Texture* texture = nullptr;
    ScreenRect bounds;
    bool sameColor = true;       // of all corners: `color`, else `colors`
    std::uint32_t color = 0;     // 0xAARRGGBB, alpha multiplied in
    std::array<Slope, 4> colors; // blue, green, red, alpha, 0 to 255
    Slope u, v;                  // texels
    bool copied = false;         // they fall on pixels
    std::uint64_t hash = 0;      // of all that it looks like

private:
    struct Edge
    {
        float top, bottom, x, slope; // x at its top
        bool left;
    };

    bool SetEdges(std::span<const ScreenVertex* const> corners, const ScreenRect& clip);
    void SetLook(std::span<const ScreenVertex* const> corners);

    std::array<Edge, 4> edges;
    int edgeCount = 0;
    bool upright = false, solid = false; // a rectangle along the rows; one that hides what is behind
};
