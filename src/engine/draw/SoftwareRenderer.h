#pragma once

#include "draw/Backdrop.h"
#include "draw/RasterTile.h"

#include <map>
#include <optional>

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
    void CopyTo(std::uint32_t* pixels) const;
    void Keep();
    void ShowKept();
    bool Blurs(const DrawFrame& frame);
    int Rows() const { return static_cast<int>(tiles.size()) / columns; }
    void ChooseRows(const KeptPicture& over);
    std::span<RasterTile> DrawnTiles() { return std::span(tiles).first(static_cast<std::size_t>(endRow * columns)); }
    void BeginShapes();
    void AddWhole(const Texture& texture, float strength);
    void AddRuns(const DrawFrame& frame, std::size_t first, std::size_t end);
    void DrawShapes(bool hasVeil);
    void Resize(int newWidth, int newHeight);
    void AddRun(const DrawFrame& frame, const DrawRun& run);
    void Place(const RasterShape& shape);
    bool IsFull(const RasterShape& shape);

    int width = 0, height = 0, columns = 0;
    std::uint32_t* given = nullptr; // by DrawInto
    std::uint32_t* picture = nullptr;
    int pitch = 0;
    std::vector<std::uint32_t> own, ground;
    std::vector<std::uint32_t> keptPixels; // ready at any time, since the system takes long to find so much memory
    std::optional<Texture> kept;           // an earlier picture, made of them, while it is seen
    std::unique_ptr<Backdrop> backdrop;    // while something is blurred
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
