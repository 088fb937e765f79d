/*
 * Draws the shadow as one mesh of 20 vertices and 22 triangles: an inner rectangle in full color,
 * four side strips and four corner fans. Places lays the vertices out with y downwards; Draw
 * shifts and scales them and turns y round. kTriangles refers to them by index, so the order in
 * Places and that table must change together.
 */
#include "effects/Shadows.h"

#include "core/GameObject.h"
#include "draw/DrawList.h"

namespace
{
constexpr int kCorners = 20, kCoreFirst = 4, kCoreLast = 7;

// Places from the upper left corner, y downwards; four of each side, the core, then two on the arc of each corner.
std::array<Vec2, kCorners> Places(Vec2 size, float radius)
{
    // Half the radius lies inside the rectangle and half outside: for width 100 and radius 10 the
    // core spans 5 to 95 and the rim -5 to 105.
    const float half = radius / 2, w = size.x, h = size.y;
    std::array<Vec2, kCorners> at{{{half, h + half},
                                   {half, -half},
                                   {w - half, -half},
                                   {w - half, h + half},
                                   {half, h - half},
                                   {half, half},
                                   {w - half, half},
                                   {w - half, h - half},
                                   {w + half, h - half},
                                   {-half, h - half},
                                   {-half, half},
                                   {w + half, half}}};
    const std::array<Vec2, 4> corners{{at[6], at[7], at[4], at[5]}}; // clockwise from the upper right one
    for (std::size_t i = 0; i < 8; ++i)
    {
        // Zero points up and angles grow clockwise, so corner 0 gets 30 and 60 degrees and corner
        // 1 gets 120 and 150; the side points already stand at the multiples of 90.
        const float angle = (90 * static_cast<float>(i / 2) + 30 * static_cast<float>(i % 2 + 1)) * 0.0174532925f;
        at.at(12 + i) = corners.at(i / 2) + Vec2{std::sin(angle), -std::cos(angle)} * radius;
    }
    return at;
}

constexpr std::array<std::uint16_t, 66> kTriangles{1,  6,  5,  2,  6,  1, 6, 11, 8,  6,  8,  7,  4,  7, 3,  4, 3,
                                                   0,  10, 5,  4,  10, 4, 9, 5,  6,  4,  6,  7,  4,  2, 12, 6, 12,
                                                   13, 6,  13, 11, 6,  7, 8, 14, 14, 15, 7,  15, 3,  7, 4,  0, 16,
                                                   16, 17, 4,  17, 9,  4, 5, 10, 18, 18, 19, 5,  19, 1, 5};
}

void Shadows::Draw(DrawList& list)
{
    const Rect rect = Object()->LocalRect();
    const Affine& at = Object()->World();
    const Vec2 middle = rect.size * 0.5f;
    const Vec2 offset{static_cast<float>(shadowOffsetX), static_cast<float>(shadowOffsetY)};
    const auto places = Places(rect.size, static_cast<float>(shadowCornerRadius));
    std::array<Vertex, kCorners> corners;
    for (int i = 0; i < kCorners; ++i)
    {
        const auto index = static_cast<std::size_t>(i);
        const bool core = i >= kCoreFirst && i <= kCoreLast;
        // The offset is added before the rim is scaled, so it grows there too: with scale 1.1, 10
        // becomes 11.
        Vec2 place = places.at(index) + offset;
        if (!core)
            place = middle + (place - middle) * shadowScale;
        // Alpha alone drops to 0 at the rim; interpolation between the vertices makes the fade.
        const ::Color shade{color.r, color.g, color.b, core ? color.a : 0};
        corners.at(index) = {at * Vec2{rect.min.x + place.x, rect.Max().y - place.y}, {}, shade};
    }
    list.Mesh(nullptr, corners, kTriangles);
}
