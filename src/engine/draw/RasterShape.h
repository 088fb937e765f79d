#pragma once

#include "draw/Renderer.h"

#include <array>

// A value that changes evenly over the picture: at the middle of pixel x, y it is x * alongX + y * alongY + start.
struct Slope
{
    double alongX = 0, alongY = 0, start = 0;

    double At(int x, int y) const { return x * alongX + y * alongY + start; }
};

// How a texture lies in a rectangle whose rows and columns are the texture's own. It is rounded to what can be seen, so
// that it is the same wherever on the screen the rectangle stands.
struct TexelSteps
{
    int u = 0, v = 0, stepU = 0, stepV = 0; // at the middle of its first pixel, and on to the next; 1/65536 texels
    int left = 0, top = 0;                  // that pixel on the screen; it may be cut off
    int width = 0, height = 0;              // in pixels, with what is cut off
    std::uint64_t hash = 0;                 // of all but its place on the screen

    int U(int x) const { return u + (x - left) * stepU; }
    int V(int y) const { return v + (y - top) * stepV; }
    ScreenRect Texels() const; // all that are mixed into its pixels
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
    // Tells that its part of the texture has no clear pixel, for which only a straight shape without tint asks.
    void FoundSolid() { solid = true; }
    // What is behind it is drawn in any case, since it will be seen soon.
    void LetThrough() { solid = false; }
    // To be called before that part of the screen is filled, or a renderer would find the texture's pixels still
    // packed.
    void ReadTexture(const ScreenRect& part) const;
    // Whether there is no time to get that part ready in this frame, but a smaller copy can stand in for it.
    bool IsLate(const ScreenRect& part) const;
    void UseSmallerTexture();
    // The pixels of a row that belong to the shape, from begin to before end.
    void Row(int y, int& begin, int& end) const;

    const Texture* texture = nullptr;
    ScreenRect bounds;
    bool sameColor = true;       // of all corners: `color`, else `colors`
    std::uint32_t color = 0;     // 0xAARRGGBB, alpha multiplied in
    std::array<Slope, 4> colors; // blue, green, red, alpha, 0 to 255
    Slope u, v;                  // texels
    bool straight = false;       // `steps` hold in place of them
    TexelSteps steps;
    bool copied = false;    // texels fall on pixels; it is straight, too
    bool blurred = false;   // for this frame, since its texture was late
    std::uint64_t hash = 0; // of all that it looks like

private:
    struct Edge
    {
        float top, bottom, x, slope; // x at its top
        bool left;
    };

    bool SetEdges(std::span<const ScreenVertex* const> corners, const ScreenRect& clip);
    void SetLook(std::span<const ScreenVertex* const> corners);
    void SetSteps();
    Rows TexelRows(const ScreenRect& part) const;

    std::array<Edge, 4> edges;
    int edgeCount = 0;
    ScreenRect whole;                    // like `bounds`, before anything was cut off
    bool upright = false, solid = false; // a rectangle along the rows; one that hides what is behind
};
