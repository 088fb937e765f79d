#pragma once

#include "core/Geometry.h"
#include "draw/Afterimage.h"
#include "draw/Texture.h"

#include <cstdint>
#include <span>
#include <vector>

// A corner as renderers want it: in pixels from the window's upper left corner, with a colour whose alpha is
// multiplied in, as bytes red, green, blue, alpha.
struct ScreenVertex
{
    float x, y;
    std::uint32_t color;
    float u, v; // 0 to 1
};

struct ScreenRect
{
    int left = 0, top = 0, right = 0, bottom = 0;

    auto operator<=>(const ScreenRect&) const = default;
    bool Empty() const { return left >= right || top >= bottom; }
    ScreenRect Within(const ScreenRect& outer) const;
    bool Holds(const ScreenRect& inner) const;
    bool Touches(const ScreenRect& other) const;
};

// Triangles that share a texture and a clip rectangle, so that they can be drawn in one go.
struct DrawRun
{
    const Texture* texture; // nullptr: plain colours
    ScreenRect clip;
    int firstVertex, vertexCount;
    int firstIndex, indexCount; // indices count from firstVertex
};

struct DrawFrame
{
    int width = 0, height = 0;
    std::vector<ScreenVertex> vertices;
    std::vector<int> indices;
    std::vector<DrawRun> runs;
    std::size_t blurred = 0; // so many of the first runs are seen blurred
    KeptPicture kept;        // lies over all of it
};

// The picture of a window, row by row from its top, as 0xFFRRGGBB.
struct Screenshot
{
    int width = 0, height = 0;
    std::vector<std::uint32_t> pixels;

    void Save(const std::string& pngFile) const; // throws std::runtime_error
};

// A way to bring a frame onto the screen.
class Renderer
{
public:
    virtual ~Renderer() = default;

    virtual void Draw(const DrawFrame& frame) = 0;
    virtual Screenshot Read() = 0; // what was drawn last
    virtual std::string Name() const = 0;
};
