/*
 * Turns corners on the screen into a shape that can be filled row by row. SetTriangle and SetQuad
 * first have SetEdges work out bounds and edges, and stop if nothing would be seen; then SetLook
 * derives colours, texture places and a hash of the look. For straight shapes it also calls
 * SetSteps, which rounds the places. Row later answers from the edges, and TexelRows tells which
 * rows of the texture a part of the screen needs. UseSmallerTexture changes the places afterwards
 * and renews what follows from them.
 */
#include "draw/RasterShape.h"

#include <algorithm>
#include <bit>
#include <cmath>

namespace
{
std::uint32_t SwapRedAndBlue(std::uint32_t color)
{
    // 0xff102030 becomes 0xff302010: the corners have red in the lowest byte, the shape has blue
    // there.
    return (color & 0xff00ff00) | (color & 0xff) << 16 | (color >> 16 & 0xff);
}

std::uint64_t Mix(std::uint64_t hash, std::uint64_t value)
{
    hash = (hash ^ value) * 0x9e3779b97f4a7c15u;
    return hash ^ hash >> 32;
}

std::uint64_t Pair(int a, int b)
{
    return static_cast<std::uint64_t>(static_cast<std::uint32_t>(a)) << 32 | static_cast<std::uint32_t>(b);
}

std::uint64_t Bits(float a, float b)
{
    return Pair(std::bit_cast<int>(a), std::bit_cast<int>(b));
}

// Places come with rounding errors, which mustn't decide about an edge that runs through the middle of pixels: it would
// flicker while the picture moves.
constexpr float kNoise = 1.0f / 256;

// The first pixel whose middle lies beyond.
int PixelFrom(float x)
{
    // The middle of pixel n is at n + 0.5, so x = 10.5 gives 10 and x = 10.6 gives 11. Ends are
    // found the same way, so that neighbours with a common border neither overlap nor leave a gap.
    return static_cast<int>(std::ceil(x - 0.5f - kNoise));
}

// The plane through three corners.
class Plane
{
public:
    Plane(const ScreenVertex& a, const ScreenVertex& b, const ScreenVertex& c)
        : ax(a.x), ay(a.y), bx(b.x - ax), by(b.y - ay), cx(c.x - ax), cy(c.y - ay), area(bx * cy - cx * by)
    {
    }
    Slope Through(double a, double b, double c) const
    {
        // Corners on one line span no plane; the value of the first is then used everywhere.
        if (area == 0)
            return {0, 0, a};
        const double x = ((b - a) * cy - (c - a) * by) / area;
        const double y = ((c - a) * bx - (b - a) * cx) / area;
        return {x, y, a + (0.5 - ax) * x + (0.5 - ay) * y};
    }

private:
    double ax, ay, bx, by, cx, cy, area;
};

bool Near(float a, float b, float tolerance)
{
    return std::abs(a - b) <= tolerance;
}

// Texels are mixed in steps of 1/128.
int Rounded(double texels)
{
    // The limit keeps ints from overflowing: 16000 * 128 * 512 is about 1.05e9, and the difference
    // of two such places in Step, about 2.1e9, still fits.
    return static_cast<int>(std::lrint(std::clamp(texels, -16e3, 16e3) * 128));
}

// How far from one pixel to the next, in 1/65536 texels.
int Step(int first, int last, int count)
{
    return count > 1 ? (last - first) * 512 / (count - 1) : 0;
}

// Whether texels fall on pixels, but for such an error.
bool IsCopy(int first, int last, int count)
{
    // The first term is the distance to the nearest whole texel: 129 gives 1 and passes, 130 gives
    // 2 and fails. The second asks for one texel per pixel, so a mirrored row of several pixels is
    // no copy.
    return std::abs(((first + 64) & 127) - 64) <= 1 && std::abs(last - first - 128 * (count - 1)) <= 1;
}
}

ScreenRect TexelSteps::Texels() const
{
    // A mirrored picture has negative steps, hence minmax. The ends are 2 more: one for the next
    // texel, which is mixed in, and one because they are exclusive.
    const auto [left, right] = std::minmax({u >> 16, U(this->left + width - 1) >> 16});
    const auto [top, bottom] = std::minmax({v >> 16, V(this->top + height - 1) >> 16});
    return {left, top, right + 2, bottom + 2};
}

bool RasterShape::IsQuad(const std::array<const ScreenVertex*, 4>& corners)
{
    const auto& [a, b, c, d] = corners;
    // In a parallelogram both diagonals share their middle, so a + c equals b + d.
    return a->color == b->color && a->color == c->color && a->color == d->color &&
           Near(a->x + c->x, b->x + d->x, 0.01f) && Near(a->y + c->y, b->y + d->y, 0.01f) &&
           Near(a->u + c->u, b->u + d->u, 1e-5f) && Near(a->v + c->v, b->v + d->v, 1e-5f);
}

bool RasterShape::SetTriangle(const Texture* picture, const ScreenRect& clip,
                              const std::array<const ScreenVertex*, 3>& corners)
{
    texture = picture;
    upright = straight = false;
    if (!SetEdges(corners, clip))
        return false;
    SetLook(corners);
    return true;
}

bool RasterShape::SetQuad(const Texture* picture, const ScreenRect& clip,
                          const std::array<const ScreenVertex*, 4>& corners)
{
    const auto& [a, b, c, d] = corners;
    texture = picture;
    constexpr float kNoise = 1.0f / 256;
    const auto isUpright = [](Vec2 first, Vec2 second)
    { return Near(first.x, 0, kNoise) && Near(second.y, 0, kNoise); };
    const Vec2 side{b->x - a->x, b->y - a->y}, other{d->x - a->x, d->y - a->y};
    // Here a to b runs along a row and a to d along a column, without which the picture can't be
    // straight. A rectangle whose first side is vertical is still upright.
    const bool lies = isUpright(other, side);
    upright = lies || isUpright(side, other);
    straight = lies && picture && a->v == b->v && a->u == d->u;
    if (!SetEdges(corners, clip))
        return false;
    SetLook(corners);
    return true;
}

bool RasterShape::SetEdges(std::span<const ScreenVertex* const> corners, const ScreenRect& clip)
{
    float left = corners[0]->x, right = left, top = corners[0]->y, bottom = top, area = 0;
    for (std::size_t i = 0; i < corners.size(); ++i)
    {
        const ScreenVertex &from = *corners[i], &to = *corners[(i + 1) % corners.size()];
        left = std::min(left, from.x);
        right = std::max(right, from.x);
        top = std::min(top, from.y);
        bottom = std::max(bottom, from.y);
        area += (from.x - corners[0]->x) * (to.y - corners[0]->y) - (to.x - corners[0]->x) * (from.y - corners[0]->y);
    }
    // Beyond these a float no longer says which pixel is meant; a point that isn't a number fails as well.
    if (!(left > -1e6f && right < 1e6f && top > -1e6f && bottom < 1e6f) || area == 0)
        return false;
    whole = {PixelFrom(left), PixelFrom(top), PixelFrom(right), PixelFrom(bottom)};
    bounds = whole.Within(clip);
    if (bounds.Empty())
        return false;

    edgeCount = 0;
    for (std::size_t i = 0; i < corners.size(); ++i)
    {
        const ScreenVertex *from = corners[i], *to = corners[(i + 1) % corners.size()];
        if (from->y == to->y)
            continue;
        // The sign of the area tells which way round the corners run. When it is positive they go
        // clockwise on the screen, so the edges that lead upwards are on the left.
        const bool isLeft = (from->y > to->y) == (area > 0);
        if (from->y > to->y)
            std::swap(from, to); // so that neighbours work out the very same border
        const float slope = (to->x - from->x) / (to->y - from->y);
        edges[static_cast<std::size_t>(edgeCount++)] = {from->y, to->y, from->x, slope, isLeft};
    }
    return true;
}

void RasterShape::SetLook(std::span<const ScreenVertex* const> corners)
{
    const ScreenVertex &a = *corners[0], &b = *corners[1], &c = *corners[2];
    const Plane plane(a, b, c);
    sameColor = a.color == b.color && a.color == c.color;
    color = SwapRedAndBlue(a.color);
    if (!sameColor)
        for (int i = 0; i < 4; ++i)
        {
            const int shift = i == 0 ? 16 : i == 1 ? 8 : i == 2 ? 0 : 24;
            const auto part = [shift](const ScreenVertex& corner) { return corner.color >> shift & 255; };
            colors[static_cast<std::size_t>(i)] = plane.Through(part(a), part(b), part(c));
        }

    if (texture)
    {
        const double width = texture->Width(), height = texture->Height();
        // Half a texel less, since whole numbers mean the middles of texels here.
        u = plane.Through(a.u * width - 0.5, b.u * width - 0.5, c.u * width - 0.5);
        v = plane.Through(a.v * height - 0.5, b.v * height - 0.5, c.v * height - 0.5);
    }
    solid = upright && sameColor && color >> 24 == 255 && (!texture || texture->Opaque());

    // One more than the Id, so that an Id of 0 differs from no texture.
    hash = Mix(texture ? static_cast<std::uint64_t>(texture->Id()) + 1 : 0, texture ? texture->Rewrites() : 0);
    copied = blurred = false;
    // Before the bounds are mixed in, as steps.hash mustn't depend on the place on the screen.
    if (straight)
        SetSteps();
    hash = Mix(Mix(hash, Pair(bounds.left, bounds.top)), Pair(bounds.right, bounds.bottom));
    if (straight)
    {
        hash = Mix(Mix(hash, color), Pair(steps.left, steps.top));
        return;
    }
    for (const ScreenVertex* corner : corners)
        hash = Mix(Mix(Mix(hash, corner->color), Bits(corner->x, corner->y)), Bits(corner->u, corner->v));
}

void RasterShape::SetSteps()
{
    // Measured over `whole`, so that a shape that is partly cut off keeps the steps it has in full
    // view.
    const int left = Rounded(u.At(whole.left, whole.top)), right = Rounded(u.At(whole.right - 1, whole.top));
    const int top = Rounded(v.At(whole.left, whole.top)), bottom = Rounded(v.At(whole.left, whole.bottom - 1));
    const int width = whole.right - whole.left, height = whole.bottom - whole.top;
    copied = IsCopy(left, right, width) && IsCopy(top, bottom, height);
    hash = Mix(Mix(Mix(hash, Pair(left, right)), Pair(top, bottom)), Pair(width, height));
    steps = {left * 512, top * 512, Step(left, right, width), Step(top, bottom, height), whole.left, whole.top, width,
             height,     hash};
}

// Those that are mixed into that part of the screen.
Rows RasterShape::TexelRows(const ScreenRect& part) const
{
    const int right = part.right - 1, bottom = part.bottom - 1;
    const auto [first, last] =
        std::minmax({v.At(part.left, part.top), v.At(right, part.top), v.At(part.left, bottom), v.At(right, bottom)});
    constexpr double kRounded = 1.0 / 32;
    const auto row = [this](double texel) { return static_cast<int>(std::clamp(texel, 0.0, texture->Height() - 1.0)); };
    // Places from 3.2 to 7.9 give 3 and 9, which are rows 3 to 8.
    return {row(first - kRounded), row(last + kRounded) + 2}; // with the next one, with which the last is mixed
}

void RasterShape::ReadTexture(const ScreenRect& part) const
{
    if (texture && !part.Empty())
        texture->Read(TexelRows(part));
}

bool RasterShape::IsLate(const ScreenRect& part) const
{
    return texture && !part.Empty() && texture->IsLate(TexelRows(part));
}

void RasterShape::UseSmallerTexture()
{
    const auto halve = [](Slope& texels)
    {
        // Texels 0 and 1 become texel 0, and the place between them, 0.5, becomes 0.5 / 2 - 0.25 =
        // 0.
        texels = {texels.alongX / 2, texels.alongY / 2, texels.start / 2 - 0.25};
    }; // of texels whose middle is a whole number
    texture = &texture->Half();
    blurred = true;
    halve(u);
    halve(v);
    hash = Mix(static_cast<std::uint64_t>(texture->Id()) + 1, texture->Rewrites());
    if (straight)
        SetSteps();
}

void RasterShape::Row(int y, int& begin, int& end) const
{
    begin = bounds.left;
    end = bounds.right;
    if (upright)
        return;
    const float middle = static_cast<float>(y) + 0.5f;
    for (int i = 0; i < edgeCount; ++i)
    {
        const Edge& edge = edges[static_cast<std::size_t>(i)];
        // An edge holds from its top to before its bottom, so where one follows another down the
        // same side, a row takes only one of them.
        if (middle < edge.top - kNoise || middle >= edge.bottom - kNoise)
            continue;
        const int x = PixelFrom(edge.x + (middle - edge.top) * edge.slope);
        // A convex shape lies right of its left edges and left of its right ones, hence max and
        // min. When begin isn't less than end, the row has no pixels.
        if (edge.left)
            begin = std::max(begin, x);
        else
            end = std::min(end, x);
    }
}
