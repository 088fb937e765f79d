#pragma once

#include "draw/RasterTile.h"

#include <map>

// Draws without a graphics card. The picture is kept in tiles, so that only what changed is drawn.
class SoftwareRenderer final : public Renderer
{
public:
    void Draw(const DrawFrame& frame) override;
    Screenshot Read() override;
    std::string Name() const override { return "own software"; }

    // Where it draws from now on, such as in the window's own memory, with so many pixels from row to row. nullptr
    // means a picture of its own.
    void DrawInto(std::uint32_t* pixels, int pitch);
    void DrawAnew() { width = height = 0; } // all of the next frame: what was drawn is lost
    const std::uint32_t* OwnPixels() const { return given ? nullptr : picture; }

    const std::vector<ScreenRect>& Redrawn() const { return redrawn; } // by the last Draw

private:
    struct Kept
    {
        explicit Kept(Screenshot shot)
            : pixels(std::move(shot.pixels)), texture(shot.width, shot.height, pixels.data(), true)
        {
        }

        std::vector<std::uint32_t> pixels;
        Texture texture;
    };

    void Keep();
    void ChooseRows(const KeptPicture& over);
    void AddKept(float strength);
    void Resize(int newWidth, int newHeight);
    void AddRun(const DrawFrame& frame, const DrawRun& run);
    void Place(const RasterShape& shape);
    bool IsFull(const RasterShape& shape);

    int width = 0, height = 0, columns = 0;
    std::uint32_t* given = nullptr; // by DrawInto
    std::uint32_t* picture = nullptr;
    int pitch = 0;
    std::vector<std::uint32_t> own, ground;
    std::unique_ptr<Kept> kept; // of an earlier picture, while it is seen
    std::vector<RasterTile> tiles;
    int endRow = 0; // of the tiles that are drawn in this frame
    std::vector<RasterShape> shapes;
    std::vector<RasterTile*> changed;
    std::vector<ScreenRect> redrawn;
    struct TexturePart
    {
        int texture;
        std::uint32_t rewrites;
        ScreenRect texels;
        auto operator<=>(const TexturePart&) const = default;
    };
    std::map<TexturePart, bool> full;
    ScaledPictures scaled;
    Workers workers;
};
