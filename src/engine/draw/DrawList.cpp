/*
 * Collects what is drawn in a frame and turns it into the corners, indices and runs of a
 * DrawFrame. Begin empties the lists, and Use sets the state and depth for what is added after it.
 * Add, AddIn, Fill and Mesh append corners in window pixels, and Close makes an item of them or
 * takes them back. Finish sorts the items from back to front, AddRuns joins those with the same
 * texture and clip, and Emit copies their corners run by run. Clip numbers hold for one frame.
 */
#include "draw/DrawList.h"

#include "draw/FrameBudget.h"
#include "draw/GlyphAtlas.h"
#include "draw/View.h"

#include <algorithm>
#include <bit>

namespace
{
constexpr std::size_t kRunsToLookBack = 8;

// Sorts the way the list wants it: layer, order, then the deeper things first.
std::uint64_t SortKey(int layer, int order, float depth)
{
    std::uint32_t bits = std::bit_cast<std::uint32_t>(depth + 0.0f); // a negative zero is a zero
    // Makes the bits of a float sort like a whole number: negative ones are flipped, the others
    // get the top bit. So -2, -1 and 1 become 0x3fffffff, 0x407fffff and 0xbf800000.
    bits = bits >> 31 ? ~bits : bits | 0x80000000;
    const auto part = [](int value) { return static_cast<std::uint64_t>(std::clamp(value + 32768, 0, 65535)); };
    return part(layer) << 48 | part(order) << 32 | (0xffffffff - bits);
}

ScreenRect Around(const ScreenVertex* vertices, std::size_t count)
{
    float left = vertices->x, right = left, top = vertices->y, bottom = top;
    for (std::size_t i = 1; i < count; ++i)
    {
        left = std::min(left, vertices[i].x);
        right = std::max(right, vertices[i].x);
        top = std::min(top, vertices[i].y);
        bottom = std::max(bottom, vertices[i].y);
    }
    // Converting a float outside the range of int is undefined, so far-off corners are cut first.
    const auto whole = [](float value) { return static_cast<int>(std::clamp(value, -1e6f, 1e6f)); };
    // Rounding outwards keeps pixels that are touched in part: 10.2 to 20.1 becomes 10 to 21.
    return {whole(std::floor(left)), whole(std::floor(top)), whole(std::ceil(right)), whole(std::ceil(bottom))};
}

// The part of a picture's height that lies in the clip, or all of one that is turned.
std::pair<float, float> HeightsIn(const ScreenRect& clip, std::span<const ScreenVertex> corners)
{
    const auto [lowest, highest] = std::ranges::minmax(corners, {}, &ScreenVertex::v);
    const bool isUpright = corners.size() == 4 && corners[0].y == corners[1].y && corners[2].y == corners[3].y;
    if (!isUpright || lowest.y == highest.y)
        return {lowest.v, highest.v};
    // With v 0 at y 100 and v 1 at y 300, a clip top of 151 asks for y 150 and gives 0.25. In a
    // picture whose v grows upwards the first result is the larger one.
    const auto heightAt = [&](int y)
    {
        const float part = (static_cast<float>(y) - lowest.y) / (highest.y - lowest.y);
        return std::lerp(lowest.v, highest.v, std::clamp(part, 0.0f, 1.0f));
    };
    return {heightAt(clip.top - 1), heightAt(clip.bottom + 1)};
}

// Pictures shown much smaller than they are come from a smaller copy, or their lines would break up.
// `size` says how many pixels of the window a pixel of the drawing takes.
const Texture* TextureFor(const Picture& picture, Vec2 size)
{
    constexpr float kFinest = 1.75f; // texels to a pixel
    const Texture* texture = picture.texture;
    const Vec2 part = picture.uvMax - picture.uvMin;
    const float across = std::abs(part.x) * static_cast<float>(texture->Width()) / (picture.rect.size.x * size.x);
    const float down = std::abs(part.y) * static_cast<float>(texture->Height()) / (picture.rect.size.y * size.y);
    // A picture of 512 texels on 128 pixels has 4 to a pixel and is halved twice, down to 1. The
    // direction that shrinks less decides, so that it stays sharp there.
    for (float texels = std::min(across, down); texels > kFinest && texture->Width() > 8; texels /= 2)
        texture = &texture->Half();
    return texture;
}

Vec2 ScaleOf(const Affine& at)
{
    return {std::hypot(at.a, at.b), std::hypot(at.c, at.d)};
}

Affine CameraToScreen(Vec2 middle, float halfHeight, float width, float height)
{
    const float scale = height / (2 * halfHeight);
    return {scale, 0, 0, -scale, width / 2 - middle.x * scale, height / 2 + middle.y * scale};
}
}

void DrawList::Begin(int width, int height)
{
    GlyphAtlas::Tidy();
    FrameBudget::Begin();
    PackedPixels::BeginFrame();
    frame.kept = Afterimage::Now();
    frame.width = width;
    frame.height = height;
    const float w = static_cast<float>(width), h = static_cast<float>(height);
    canvasToScreen = CameraToScreen({}, View::kHalfHeight, w, h);
    worldToScreen = CameraToScreen(View::CameraMiddle(), View::CameraHalfHeight(), w, h);
    // Clip 0 is the whole window, which a fresh DrawState uses.
    clips.assign(1, {0, 0, width, height});
    vertices.clear();
    indices.clear();
    items.clear();
    // The lowest place there is, so without a call of Blur nothing counts as blurred.
    blur = {};
    Use({}, 0);
}

void DrawList::Use(const DrawState& newState, float newDepth)
{
    state = newState;
    depth = newDepth;
}

int DrawList::Clip(int outer, const Affine& at, const Rect& rect)
{
    const Affine screen = ToScreen(at);
    const Vec2 corners[] = {rect.min, {rect.Max().x, rect.min.y}, rect.Max(), {rect.min.x, rect.Max().y}};
    ScreenVertex points[4];
    for (int i = 0; i < 4; ++i)
    {
        const Vec2 point = screen * corners[i];
        // Whole pixels, so that Around doesn't widen the clip when it rounds outwards.
        points[i] = {std::round(point.x), std::round(point.y), 0, 0, 0};
    }
    // A turned rectangle clips with the upright box around it.
    clips.push_back(Around(points, 4).Within(clips[static_cast<std::size_t>(outer)]));
    return static_cast<int>(clips.size()) - 1;
}

// Multiplies alpha in, with red in the lowest byte: white at alpha 0.5 becomes 0x80808080. When
// alpha rounds to 0 the whole value is 0, which Add, AddIn and Fill take as invisible.
std::uint32_t DrawList::Shade(Color color) const
{
    const float alpha = std::clamp(color.a * state.alpha, 0.0f, 1.0f);
    const auto byte = [](float value) { return static_cast<std::uint32_t>(std::lround(value * 255)); };
    const auto part = [&](float value) { return byte(std::clamp(value, 0.0f, 1.0f) * alpha); };
    return part(color.r) | part(color.g) << 8 | part(color.b) << 16 | byte(alpha) << 24;
}

void DrawList::Quad(const Affine& screen, const Rect& rect, Vec2 uvMin, Vec2 uvMax, std::uint32_t color)
{
    const Vec2 a = screen * rect.min, c = screen * rect.Max();
    const Vec2 b = screen * Vec2{rect.Max().x, rect.min.y};
    Quad({a, b, c, a + c - b}, uvMin, uvMax, color);
}

void DrawList::Quad(const std::array<Vec2, 4>& corners, Vec2 uvMin, Vec2 uvMax, std::uint32_t color)
{
    const int first = static_cast<int>(vertices.size());
    const auto& [a, b, c, d] = corners;
    vertices.push_back({a.x, a.y, color, uvMin.x, uvMin.y});
    vertices.push_back({b.x, b.y, color, uvMax.x, uvMin.y});
    vertices.push_back({c.x, c.y, color, uvMax.x, uvMax.y});
    vertices.push_back({d.x, d.y, color, uvMin.x, uvMax.y});
    // Two triangles along the diagonal from a to c. The indices count from the start of `vertices`
    // until Emit shifts them.
    for (const int corner : {0, 1, 2, 0, 2, 3})
        indices.push_back(first + corner);
}

// A picture without a texture has gone with its pack.
void DrawList::Add(const Picture& picture, const Affine& at, Color tint)
{
    const std::uint32_t color = Shade(tint);
    if (color == 0 || !picture.texture)
        return;
    const Affine screen = ToScreen(at);
    const Vec2 size = ScaleOf(screen) * Pixel();
    // Pieces may lie on different textures, so each is closed by itself.
    for (const Picture* piece = &picture; piece; piece = piece->next)
    {
        const std::size_t firstVertex = vertices.size(), firstIndex = indices.size();
        Quad(screen, {piece->rect.min * Pixel(), piece->rect.size * Pixel()}, piece->uvMin, piece->uvMax, color);
        Close(TextureFor(*piece, size), firstVertex, firstIndex);
    }
}

void DrawList::AddIn(const Picture& picture, const Affine& at, const Rect& rect, Color tint)
{
    const std::uint32_t color = Shade(tint);
    if (color == 0 || !picture.texture)
        return;
    const Affine screen = ToScreen(at);
    for (const Picture* piece = &picture; piece; piece = piece->next)
    {
        const std::size_t firstVertex = vertices.size(), firstIndex = indices.size();
        Vec2 stretch{Pixel(), Pixel()};
        if (piece->left + piece->top + piece->right + piece->bottom > 0)
            AddSliced(*piece, screen, rect, color);
        else if (piece->whole.size.x > 0 && piece->whole.size.y > 0)
        {
            // Maps the whole drawing onto the rectangle: 200 wide in 100 gives 0.5, so a piece 80
            // wide that begins at 50 is drawn 40 wide at 25.
            stretch = {rect.size.x / piece->whole.size.x, rect.size.y / piece->whole.size.y};
            const Rect place{rect.min + (piece->rect.min - piece->whole.min) * stretch, piece->rect.size * stretch};
            Quad(screen, place, piece->uvMin, piece->uvMax, color);
        }
        // A piece with neither borders nor a size of the whole has added no corners, and Close
        // drops it.
        Close(TextureFor(*piece, ScaleOf(screen) * stretch), firstVertex, firstIndex);
    }
}

void DrawList::AddSliced(const Picture& picture, const Affine& screen, const Rect& rect, std::uint32_t color)
{
    const Vec2 full = picture.rect.size * Pixel();
    const float left = picture.left * Pixel(), right = picture.right * Pixel();
    const float top = picture.top * Pixel(), bottom = picture.bottom * Pixel();
    // A rectangle smaller than its borders squeezes them.
    const float squeezeX = std::min(1.0f, rect.size.x / std::max(left + right, 1e-6f));
    const float squeezeY = std::min(1.0f, rect.size.y / std::max(top + bottom, 1e-6f));
    // Borders of 80 and 40 in a width of 100 shrink by 100/120 to about 67 and 33, which leaves
    // the middle column no width.
    const float x[] = {0, left * squeezeX, rect.size.x - right * squeezeX, rect.size.x};
    const float y[] = {0, bottom * squeezeY, rect.size.y - top * squeezeY, rect.size.y};
    // The texture is cut at the unsqueezed borders, so a squeezed corner still shows its whole
    // picture.
    const float u[] = {0, left / full.x, 1 - right / full.x, 1};
    const float v[] = {0, bottom / full.y, 1 - top / full.y, 1};

    // Neighbours share their corners to the last bit; otherwise a line of the background may show between them.
    std::array<std::array<Vec2, 4>, 4> grid;
    for (std::size_t row = 0; row < 4; ++row)
        for (std::size_t column = 0; column < 4; ++column)
            grid[row][column] = screen * (rect.min + Vec2{x[column], y[row]});
    const Vec2 uvSize = picture.uvMax - picture.uvMin;
    for (std::size_t row = 0; row < 3; ++row)
        for (std::size_t column = 0; column < 3; ++column)
            if (x[column + 1] > x[column] && y[row + 1] > y[row])
                Quad({grid[row][column], grid[row][column + 1], grid[row + 1][column + 1], grid[row + 1][column]},
                     picture.uvMin + Vec2{u[column], v[row]} * uvSize,
                     picture.uvMin + Vec2{u[column + 1], v[row + 1]} * uvSize, color);
}

void DrawList::Fill(const Affine& at, const Rect& rect, Color color)
{
    const std::uint32_t shade = Shade(color);
    if (shade == 0)
        return;
    const std::size_t firstVertex = vertices.size(), firstIndex = indices.size();
    Quad(ToScreen(at), rect, {}, {}, shade);
    Close(nullptr, firstVertex, firstIndex);
}

void DrawList::Mesh(const Texture* texture, std::span<const Vertex> corners, std::span<const std::uint16_t> triangles)
{
    const std::size_t firstVertex = vertices.size(), firstIndex = indices.size();
    const Affine screen = ToScreen({});
    for (const Vertex& corner : corners)
    {
        const Vec2 at = screen * corner.at;
        vertices.push_back({at.x, at.y, Shade(corner.color), corner.uv.x, corner.uv.y});
    }
    // The triangles count from the first corner of the mesh.
    for (const std::uint16_t index : triangles)
        indices.push_back(static_cast<int>(firstVertex) + index);
    Close(texture, firstVertex, firstIndex);
}

// Makes one thing of what was added since, unless nobody would see it.
void DrawList::Close(const Texture* texture, std::size_t firstVertex, std::size_t firstIndex)
{
    if (vertices.size() > firstVertex)
    {
        const ScreenRect bounds = Around(vertices.data() + firstVertex, vertices.size() - firstVertex);
        const ScreenRect& clip = clips[static_cast<std::size_t>(state.clip)];
        if (bounds.Touches(clip))
        {
            const std::span corners(vertices.begin() + static_cast<std::ptrdiff_t>(firstVertex), vertices.end());
            if (texture)
            {
                const auto [from, to] = HeightsIn(clip, corners);
                texture = &texture->Show(from, to); // for a frame or two a picture may be blurred, rather than late
            }
            // A clip that holds the thing entirely has no effect and is replaced by the whole
            // window, so that things from different masks can share a run.
            items.push_back({SortKey(state.layer, state.order, depth), texture, bounds.Within(clip),
                             clip.Holds(bounds) ? clips[0] : clip, static_cast<int>(firstVertex),
                             static_cast<int>(vertices.size() - firstVertex), static_cast<int>(firstIndex),
                             static_cast<int>(indices.size() - firstIndex)});
            return;
        }
    }
    // Takes the corners back, so that nothing stays in the lists without an item.
    vertices.resize(firstVertex);
    indices.resize(firstIndex);
}

void DrawList::Blur()
{
    // The number of items serves as the place among equals: after 5 items, those from 0 to 4 with
    // the same key lie behind the blur and later ones in front. Of several calls the frontmost
    // counts.
    blur = std::max(blur, {SortKey(state.layer, state.order, depth), static_cast<int>(items.size())});
}

// The run that the item may join: an earlier one of the same kind, if nothing drawn since lies under the item.
int DrawList::RunFor(const Item& item)
{
    const std::size_t count = frame.runs.size();
    // Doesn't go back into the blurred runs, as a thing in front of the blur would be blurred with
    // them.
    for (std::size_t back = 1; back <= std::min(count - frame.blurred, kRunsToLookBack); ++back)
    {
        const std::size_t run = count - back;
        if (frame.runs[run].texture == item.texture && frame.runs[run].clip == item.clip)
            return static_cast<int>(run);
        // Passing a run that touches the item would draw the item beneath it. The same kind is
        // tested first, because joining a run puts the item on top of what is in it.
        if (runBounds[run].Touches(item.bounds))
            break;
    }
    frame.runs.push_back({item.texture, item.clip, 0, 0, 0, 0});
    runBounds.push_back(item.bounds);
    return static_cast<int>(count);
}

const DrawFrame& DrawList::Finish()
{
    order.clear();
    // The index breaks ties, so things with equal keys keep the order in which they were added.
    for (std::size_t i = 0; i < items.size(); ++i)
        order.emplace_back(items[i].key, static_cast<int>(i));
    std::sort(order.begin(), order.end());
    const auto front = std::lower_bound(order.begin(), order.end(), blur);

    frame.runs.clear();
    runBounds.clear();
    frame.blurred = 0;
    AddRuns({order.begin(), front});
    // Has to be set between the two calls, since RunFor takes it as the border.
    frame.blurred = frame.runs.size();
    AddRuns({front, order.end()});
    Emit();
    return frame;
}

void DrawList::AddRuns(std::span<const std::pair<std::uint64_t, int>> places)
{
    for (const auto& [key, index] : places)
    {
        Item& item = items[static_cast<std::size_t>(index)];
        item.run = RunFor(item);
        DrawRun& run = frame.runs[static_cast<std::size_t>(item.run)];
        run.vertexCount += item.vertexCount;
        run.indexCount += item.indexCount;
        ScreenRect& bounds = runBounds[static_cast<std::size_t>(item.run)];
        // The box may cover gaps between its items, which can prevent a join but doesn't upset the
        // order.
        bounds = {std::min(bounds.left, item.bounds.left), std::min(bounds.top, item.bounds.top),
                  std::max(bounds.right, item.bounds.right), std::max(bounds.bottom, item.bounds.bottom)};
    }
}

// Lays the corners of each run side by side.
void DrawList::Emit()
{
    int vertexCount = 0, indexCount = 0;
    // Runs of 4, 8 and 4 corners begin at 0, 4 and 12. The counts go back to zero and then tell
    // how far each run is filled.
    for (DrawRun& run : frame.runs)
    {
        run.firstVertex = std::exchange(vertexCount, vertexCount + run.vertexCount);
        run.firstIndex = std::exchange(indexCount, indexCount + run.indexCount);
        run.vertexCount = run.indexCount = 0;
    }
    frame.vertices.resize(static_cast<std::size_t>(vertexCount));
    frame.indices.resize(static_cast<std::size_t>(indexCount));
    // Goes in sorted order, so that inside a run the things further back come first.
    for (const auto& [key, index] : order)
    {
        const Item& item = items[static_cast<std::size_t>(index)];
        DrawRun& run = frame.runs[static_cast<std::size_t>(item.run)];
        std::copy_n(vertices.begin() + item.firstVertex, item.vertexCount,
                    frame.vertices.begin() + run.firstVertex + run.vertexCount);
        // Indices count from the first corner of their run. Corners 40 to 43 that land on 4 to 7
        // are shifted by -36, so index 42 becomes 6.
        const int shift = run.vertexCount - item.firstVertex;
        std::transform(indices.begin() + item.firstIndex, indices.begin() + item.firstIndex + item.indexCount,
                       frame.indices.begin() + run.firstIndex + run.indexCount, [shift](int i) { return i + shift; });
        run.vertexCount += item.vertexCount;
        run.indexCount += item.indexCount;
    }
}
