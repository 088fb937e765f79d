/*
 * Draws a band of light as three stripes cut from the object's rounded outline: one fading in, one
 * at full light, one fading out. Draw turns location into a line across the light's way, Cut trims
 * the convex outline to each stripe, and the rest goes out as a fan of triangles with its alpha
 * set at each corner. Points stay in the object's own space until the vertices are made.
 */
#include "ui/Shine.h"

#include "core/GameObject.h"
#include "draw/DrawList.h"

namespace
{
constexpr float kDegree = 0.017453292519943295f;

// The part of a convex shape that lies beyond a line across `way`, or before it.
Shine::Shape Cut(const Shine::Shape& shape, Vec2 way, float line, bool beyond)
{
    // Signed distance from the line, positive on the side that is kept.
    const auto depth = [&](Vec2 point) { return (point.x * way.x + point.y * way.y - line) * (beyond ? 1 : -1); };
    Shine::Shape kept;
    for (std::size_t i = 0; i < shape.count; ++i)
    {
        const Vec2 from = shape.points[i], to = shape.points[(i + 1) % shape.count];
        const float a = depth(from), b = depth(to);
        if (a >= 0)
            kept.Add(from);
        // Only a true change of sign adds a crossing; a corner on the line was kept above and
        // would be doubled. Depths 3 and -1 cross at 0.75 of the way.
        if ((a > 0 && b < 0) || (a < 0 && b > 0))
            kept.Add(Mix(from, to, a / (a - b)));
    }
    return kept;
}

// The triangles of a convex shape: 0 1 2, 0 2 3, 0 3 4 …
constexpr auto kFan = []
{
    std::array<std::uint16_t, 3 * (Shine::kMostCorners - 2)> triangles{};
    for (std::size_t i = 0; i < triangles.size(); ++i)
        triangles[i] = static_cast<std::uint16_t>(i % 3 == 0 ? 0 : i / 3 + i % 3);
    return triangles;
}();

struct Stripe
{
    float start, end; // along the way of the light
    float startAlpha, endAlpha;
};
}

Shine::Shape Shine::Outline() const
{
    const Rect rect = Object()->LocalRect();
    const Vec2 half = rect.size * 0.5f - Vec2{inset, inset};
    // Limited to the half sides: 40 by 100 with inset 4 leaves 16 by 46, so a corner of 24 becomes
    // 16. It is negative when the inset leaves nothing.
    const float round = std::min({corner, half.x, half.y});
    Shape shape;
    if (round < 0)
        return shape;
    for (int quarter = 0; quarter < 4; ++quarter)
        for (int step = 0; step <= kSteps; ++step)
        {
            // Both ends of a quarter are included: the next one starts at the same angle around
            // another middle, and the straight side joins the two points.
            const float angle = (static_cast<float>(quarter) + static_cast<float>(step) / kSteps) * 90 * kDegree;
            const Vec2 middle{(half.x - round) * (quarter == 1 || quarter == 2 ? -1.0f : 1.0f),
                              (half.y - round) * (quarter >= 2 ? -1.0f : 1.0f)};
            shape.Add(rect.Middle() + middle + Vec2{std::cos(angle), std::sin(angle)} * round);
        }
    return shape;
}

void Shine::Draw(DrawList& list)
{
    if (location <= 0 || location >= 1)
        return;
    const Shape outline = Outline();
    // A unit vector: 90 degrees gives 1 0, to the right, and 135 points to the upper right.
    const Vec2 way{std::sin(rotation * kDegree), -std::cos(rotation * kDegree)};
    const Rect rect = Object()->LocalRect();
    const float reach = (std::abs(way.x) * rect.size.x + std::abs(way.y) * rect.size.y) / 2;
    const float half = width * reach / 2, soft = half * std::clamp(softness, kSoftestEdge, 1.0f);
    // Reach is half the rectangle's extent along the way. For 200 by 100 at 90 degrees and width
    // 0.25, reach is 100 and half 12.5, so the middle runs from -112.5 to 112.5 around the centre,
    // just outside at both ends.
    const float middle = rect.Middle().x * way.x + rect.Middle().y * way.y + Mix(-reach - half, reach + half, location);
    const float light = 0.35f * (brightness + highlight);
    const Affine& at = Object()->World();
    for (const Stripe& stripe : {Stripe{middle - half, middle - half + soft, 0, light},
                                 Stripe{middle - half + soft, middle + half - soft, light, light},
                                 Stripe{middle + half - soft, middle + half, light, 0}})
    {
        // At softness 1 the middle stripe has no length, and share would divide by zero.
        if (stripe.end <= stripe.start)
            continue;
        const Shape part = Cut(Cut(outline, way, stripe.start, true), way, stripe.end, false);
        std::array<Vertex, kMostCorners> corners;
        for (std::size_t i = 0; i < part.count; ++i)
        {
            const Vec2 point = part.points[i];
            const float share = (point.x * way.x + point.y * way.y - stripe.start) / (stripe.end - stripe.start);
            corners[i] = {at * point, {}, {1, 1, 1, Mix(stripe.startAlpha, stripe.endAlpha, share)}};
        }
        // Fewer than three corners make no triangle, and count - 2 could wrap round.
        if (part.count > 2)
            list.Mesh(nullptr, std::span(corners).first(part.count), std::span(kFan).first(3 * (part.count - 2)));
    }
}
