#include "draw/SoftwareRenderer.h"

#include <algorithm>

namespace
{
constexpr int kTileWidth = 128, kTileHeight = 32; // wide ones jump less through textures
constexpr std::size_t kScreensKept = 3;           // of pictures at their size,
constexpr std::size_t kFramesForOne = 6;          // which come little by little, so that no frame is late
constexpr std::uint32_t kBlack = 0xff000000;

bool HasNoClearPixel(const Texture& texture, const ScreenRect& part)
{
    const auto isFull = [](std::uint32_t pixel) { return pixel >> 24 == 255; };
    for (int y = part.top; y < part.bottom; ++y)
    {
        texture.Read({y, y + 1}); // most have one near their edge, and needn't be unpacked for this
        const std::uint32_t* const row = texture.Pixels() + static_cast<std::ptrdiff_t>(y) * texture.Width();
        if (!std::all_of(row + part.left, row + part.right, isFull))
            return false;
    }
    return true;
}
}

void SoftwareRenderer::DrawInto(std::uint32_t* pixels, int newPitch)
{
    if (pixels == given && (!pixels || newPitch == pitch))
        return;
    given = pixels;
    pitch = newPitch;
    DrawAnew();
}

void SoftwareRenderer::Resize(int newWidth, int newHeight)
{
    if (newWidth == width && newHeight == height)
        return;
    width = newWidth;
    height = newHeight;
    columns = (width + kTileWidth - 1) / kTileWidth;
    if (!given)
        pitch = width;
    const std::size_t count = static_cast<std::size_t>(pitch) * static_cast<std::size_t>(height);
    own = std::vector<std::uint32_t>(given ? 0 : count);
    ground.resize(count);
    keptPixels.resize(count);
    picture = given ? given : own.data();
    for (int y = 0; y < height; ++y)
        std::fill_n(picture + static_cast<std::ptrdiff_t>(y) * pitch, width, kBlack);
    backdrop.reset();
    scaled.MostPixels(kScreensKept * count, count / kFramesForOne);
    tiles.clear();
    for (int top = 0; top < height; top += kTileHeight)
        for (int left = 0; left < width; left += kTileWidth)
            tiles.emplace_back(
                ScreenRect{left, top, std::min(left + kTileWidth, width), std::min(top + kTileHeight, height)});
}

void SoftwareRenderer::Draw(const DrawFrame& frame)
{
    if (frame.kept.isNew)
        Keep();
    if (frame.kept.strength == 0 || frame.width != width || frame.height != height)
        kept.reset();
    Resize(frame.width, frame.height);
    const bool blurs = Blurs(frame);
    ChooseRows(frame.kept);
    BeginShapes();
    if (blurs)
        AddWhole(backdrop->Picture(), 1);
    AddRuns(frame, blurs ? frame.blurred : 0, frame.runs.size());
    if (kept)
        AddWhole(*kept, frame.kept.strength);
    DrawShapes(kept.has_value());
}

void SoftwareRenderer::BeginShapes()
{
    shapes.clear();
    for (RasterTile& tile : DrawnTiles())
        tile.Begin();
}

void SoftwareRenderer::DrawShapes(bool hasVeil)
{
    redrawn.clear();
    changed.clear();
    for (RasterTile& tile : DrawnTiles())
        if (tile.Changes(hasVeil))
        {
            redrawn.push_back(tile.Changed());
            changed.push_back(&tile);
        }
    if (changed.size() > tiles.size() / 4) // for less there is always time
        for (const RasterTile* tile : changed)
            tile->BlurLate(shapes, scaled);
    for (RasterTile* tile : changed)
        tile->Expect(shapes, scaled);
    scaled.Scale(workers);
    const auto draw = [this](int i) {
        changed[static_cast<std::size_t>(i)]->Draw(shapes, scaled, {picture, ground.data(), pitch});
    };
    workers.Run(static_cast<int>(changed.size()), draw);
}

// Whether a blurred picture stands in for the first runs. For that they are drawn sharp once, which is little work,
// since the player has just seen them so; from then on nothing behind the blur costs any time. While an earlier picture
// fades it would be much work: then it comes a moment later, or the last one is still there.
bool SoftwareRenderer::Blurs(const DrawFrame& frame)
{
    if (frame.blurred == 0 && !kept)
        backdrop.reset();
    if (frame.blurred == 0 || backdrop || (kept && !frame.kept.isNew))
        return frame.blurred > 0 && backdrop;
    endRow = Rows();
    BeginShapes();
    AddRuns(frame, 0, frame.blurred);
    DrawShapes(false);
    backdrop = std::make_unique<Backdrop>(picture, pitch, width, height);
    if (kept)
        ShowKept();
    return true;
}

void SoftwareRenderer::Keep()
{
    kept.reset();
    if (width == 0 || height == 0)
        return;
    CopyTo(keptPixels.data());
    kept.emplace(width, height, keptPixels.data(), true);
}

// What is drawn of this frame isn't to be seen yet.
void SoftwareRenderer::ShowKept()
{
    const std::uint32_t* row = keptPixels.data();
    for (int y = 0; y < height; ++y, row += width)
        std::copy_n(row, width, picture + static_cast<std::ptrdiff_t>(y) * pitch);
    for (RasterTile& tile : tiles)
        tile.Forget();
}

// While an earlier picture hides everything, new pictures and letters take the first frame. The next ones draw what
// will be seen part by part, since all at once would be late.
void SoftwareRenderer::ChooseRows(const KeptPicture& over)
{
    const float ready = kept ? over.ready : 1;
    endRow = static_cast<int>(static_cast<float>(Rows()) * ready);
}

// Stretched over the whole picture.
void SoftwareRenderer::AddWhole(const Texture& texture, float strength)
{
    const float right = static_cast<float>(width), bottom = static_cast<float>(height);
    const std::uint32_t color = static_cast<std::uint32_t>(std::lround(strength * 255)) * 0x01010101;
    const ScreenVertex corners[] = {
        {0, 0, color, 0, 0}, {right, 0, color, 1, 0}, {right, bottom, color, 1, 1}, {0, bottom, color, 0, 1}};
    RasterShape shape;
    if (!shape.SetQuad(&texture, {0, 0, width, height}, {corners, corners + 1, corners + 2, corners + 3}))
        return;
    if (kept && &texture == &*kept)
        shape.LetThrough();
    Place(shape);
}

void SoftwareRenderer::AddRuns(const DrawFrame& frame, std::size_t first, std::size_t end)
{
    for (std::size_t i = first; i < end; ++i)
        AddRun(frame, frame.runs[i]);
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
                {
                    if (IsFull(shape))
                        shape.FoundSolid();
                    Place(shape);
                }
                index += 6;
                continue;
            }
        }
        if (shape.SetTriangle(run.texture, clip, {corner(0), corner(1), corner(2)}))
            Place(shape);
        index += 3;
    }
}

// Whether something large, such as the middle of a window, has no clear pixel though its texture has some: then it
// hides what is behind it.
bool SoftwareRenderer::IsFull(const RasterShape& shape)
{
    const int width = shape.bounds.right - shape.bounds.left, height = shape.bounds.bottom - shape.bounds.top;
    if (!shape.straight || shape.texture->Opaque() || shape.color >> 24 != 255 || width < kTileWidth ||
        height < kTileHeight)
        return false;
    const ScreenRect texels = shape.steps.Texels().Within({0, 0, shape.texture->Width(), shape.texture->Height()});
    const auto [known, isNew] = full.try_emplace({shape.texture->Id(), shape.texture->Rewrites(), texels});
    if (isNew)
        known->second = HasNoClearPixel(*shape.texture, texels);
    return known->second;
}

void SoftwareRenderer::Place(const RasterShape& shape)
{
    const int number = static_cast<int>(shapes.size());
    shapes.push_back(shape);
    const int last = std::min((shape.bounds.bottom - 1) / kTileHeight, endRow - 1);
    for (int row = shape.bounds.top / kTileHeight; row <= last; ++row)
        for (int column = shape.bounds.left / kTileWidth; column <= (shape.bounds.right - 1) / kTileWidth; ++column)
            tiles[static_cast<std::size_t>(row * columns + column)].Add(number, shape);
}

Screenshot SoftwareRenderer::Read()
{
    Screenshot copy{width, height, {}};
    copy.pixels.resize(static_cast<std::size_t>(width) * static_cast<std::size_t>(height));
    CopyTo(copy.pixels.data());
    return copy;
}

void SoftwareRenderer::CopyTo(std::uint32_t* pixels) const
{
    for (int y = 0; y < height; ++y)
        pixels = std::copy_n(picture + static_cast<std::ptrdiff_t>(y) * pitch, width, pixels);
}
