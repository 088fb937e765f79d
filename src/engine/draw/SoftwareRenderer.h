#pragma once

#include "draw/RasterFill.h"
#include "draw/Workers.h"

// Draws without a graphics card. The picture is kept in tiles: one that looks as before isn't touched, and in the
// others everything up to the first change comes from a copy.
class SoftwareRenderer final : public Renderer
{
public:
    void Draw(const DrawFrame& frame) override;
    Screenshot Read() override;
    std::string Name() const override { return "own software"; }

    const std::uint32_t* Pixels() const { return picture.data(); }
    int Width() const { return width; }
    int Height() const { return height; }
    const std::vector<ScreenRect>& Redrawn() const { return redrawn; } // by the last Draw

private:
    struct Tile
    {
        ScreenRect area;
        std::vector<int> shapes;
        std::vector<std::uint64_t> look, lastLook; // hashes of its shapes, now and in the last frame
        int kept = 0;                              // how many of its first shapes the copy holds
    };

    void Resize(int newWidth, int newHeight);
    void AddRun(const DrawFrame& frame, const DrawRun& run);
    void Place(const RasterShape& shape);
    void Redraw(Tile& tile);
    void Copy(const std::vector<std::uint32_t>& from, std::vector<std::uint32_t>& to, const ScreenRect& area) const;

    int width = 0, height = 0, columns = 0;
    std::vector<std::uint32_t> picture, copy;
    std::vector<Tile> tiles;
    std::vector<RasterShape> shapes;
    std::vector<Tile*> changed;
    std::vector<ScreenRect> redrawn;
    Workers workers;
};
