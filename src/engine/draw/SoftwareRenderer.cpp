#include "draw/SoftwareRenderer.h"

#include <algorithm>

namespace
{
constexpr int kTileWidth = 128, kTileHeight = 32; // wide ones jump less through textures
constexpr std::uint32_t kBlack = 0xff000000;
}

void SoftwareRenderer::Resize(int newWidth, int newHeight)
{
    if (newWidth == width && newHeight == height)
        return;
    width = newWidth;
    height = newHeight;
    columns = (width + kTileWidth - 1) / kTileWidth;
    picture.assign(static_cast<std::size_t>(width) * static_cast<std::size_t>(height), kBlack);
    copy = picture;
    tiles.clear();
    for (int top = 0; top < height; top += kTileHeight)
        for (int left = 0; left < width; left += kTileWidth)
        {
            Tile& tile = tiles.emplace_back();
            tile.area = {left, top, std::min(left + kTileWidth, width), std::min(top + kTileHeight, height)};
        }
}

void SoftwareRenderer::Draw(const DrawFrame& frame)
{
    Resize(frame.width, frame.height);
    shapes.clear();
    redrawn.clear();
    for (Tile& tile : tiles)
    {
        tile.shapes.clear();
        tile.look.swap(tile.lastLook);
        tile.look.clear();
    }
    for (const DrawRun& run : frame.runs)
        AddRun(frame, run);
    changed.clear();
    for (Tile& tile : tiles)
        if (tile.look != tile.lastLook)
        {
            changed.push_back(&tile);
            redrawn.push_back(tile.area);
        }
    workers.Run(static_cast<int>(changed.size()), [this](int i) { Redraw(*changed[static_cast<std::size_t>(i)]); });
}

void SoftwareRenderer::AddRun(const DrawFrame& frame, const DrawRun& run)
{
    const ScreenRect clip = run.clip.Within({0, 0, width, height});
    const ScreenVertex* const vertices = frame.vertices.data() + run.firstVertex;
    const int* index = frame.indices.data() + run.firstIndex;
    const int* const end = index + run.indexCount;
    RasterShape shape;
    while (index < end)
    {
        const auto corner = [&](int i) { return vertices + index[i]; };
        if (end - index >= 6 && index[3] == index[0] && index[4] == index[2])
        {
            const std::array quad{corner(0), corner(1), corner(2), corner(5)};
            if (RasterShape::IsQuad(quad))
            {
                if (shape.SetQuad(run.texture, clip, quad))
                    Place(shape);
                index += 6;
                continue;
            }
        }
        if (shape.SetTriangle(run.texture, clip, {corner(0), corner(1), corner(2)}))
            Place(shape);
        index += 3;
    }
}

void SoftwareRenderer::Place(const RasterShape& shape)
{
    const int number = static_cast<int>(shapes.size());
    shapes.push_back(shape);
    for (int row = shape.bounds.top / kTileHeight; row <= (shape.bounds.bottom - 1) / kTileHeight; ++row)
        for (int column = shape.bounds.left / kTileWidth; column <= (shape.bounds.right - 1) / kTileWidth; ++column)
        {
            Tile& tile = tiles[static_cast<std::size_t>(row * columns + column)];
            if (shape.Hides(tile.area))
            {
                tile.shapes.clear();
                tile.look.clear();
            }
            tile.shapes.push_back(number);
            tile.look.push_back(shape.hash);
        }
}

void SoftwareRenderer::Redraw(Tile& tile)
{
    const auto change = std::mismatch(tile.look.begin(), tile.look.end(), tile.lastLook.begin(), tile.lastLook.end());
    const int same = static_cast<int>(change.first - tile.look.begin());
    const RasterTarget target{picture.data(), width, tile.area};
    int next = 0;
    if (change.second == tile.lastLook.end()) // something new on top: the picture still shows the rest
    {
        if (tile.kept != same)
            Copy(picture, copy, tile.area);
        tile.kept = next = same;
    }
    else if (tile.kept > 0 && tile.kept <= same)
    {
        Copy(copy, picture, tile.area);
        next = tile.kept;
    }
    else
    {
        tile.kept = 0;
        for (int y = tile.area.top; y < tile.area.bottom; ++y)
            std::fill_n(picture.begin() + y * width + tile.area.left, tile.area.right - tile.area.left, kBlack);
    }
    for (; next < static_cast<int>(tile.shapes.size()); ++next)
    {
        if (next == same && next > tile.kept)
        {
            Copy(picture, copy, tile.area);
            tile.kept = next;
        }
        Fill(shapes[static_cast<std::size_t>(tile.shapes[static_cast<std::size_t>(next)])], target);
    }
}

void SoftwareRenderer::Copy(const std::vector<std::uint32_t>& from, std::vector<std::uint32_t>& to,
                            const ScreenRect& area) const
{
    for (int y = area.top; y < area.bottom; ++y)
        std::copy_n(from.begin() + y * width + area.left, area.right - area.left, to.begin() + y * width + area.left);
}

Screenshot SoftwareRenderer::Read()
{
    return {width, height, picture};
}
