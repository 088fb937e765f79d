#include "ui/Shine.h"

#include "core/GameObject.h"
#include "draw/DrawList.h"

namespace
{
constexpr float kDegree = 0.017453292519943295f;

// The part of a convex shape that lies beyond a line across `way`, or before it.
std::vector<Vec2> Cut(const std::vector<Vec2>& shape, Vec2 way, float line, bool beyond)
{
    const auto depth = [&](Vec2 point) { return (point.x * way.x + point.y * way.y - line) * (beyond ? 1 : -1); };
    std::vector<Vec2> kept;
    for (std::size_t i = 0; i < shape.size(); ++i)
    {
        const Vec2 from = shape[i], to = shape[(i + 1) % shape.size()];
        const float a = depth(from), b = depth(to);
        if (a >= 0)
            kept.push_back(from);
        if ((a > 0 && b < 0) || (a < 0 && b > 0))
            kept.push_back(Mix(from, to, a / (a - b)));
    }
    return kept;
}

struct Stripe
{
    float start, end; // along the way of the light
    float startAlpha, endAlpha;
};
}

std::vector<Vec2> Shine::Outline() const
{
    constexpr int kSteps = 4; // of each round corner
    const Rect rect = Object()->LocalRect();
    const Vec2 half = rect.size * 0.5f - Vec2{inset, inset};
    const float round = std::min({corner, half.x, half.y});
    std::vector<Vec2> points;
    if (round < 0)
        return points;
    for (int quarter = 0; quarter < 4; ++quarter)
        for (int step = 0; step <= kSteps; ++step)
        {
            const float angle = (static_cast<float>(quarter) + static_cast<float>(step) / kSteps) * 90 * kDegree;
            const Vec2 middle{(half.x - round) * (quarter == 1 || quarter == 2 ? -1.0f : 1.0f),
                              (half.y - round) * (quarter >= 2 ? -1.0f : 1.0f)};
            points.push_back(rect.Middle() + middle + Vec2{std::cos(angle), std::sin(angle)} * round);
        }
    return points;
}

void Shine::Draw(DrawList& list)
{
    const std::vector<Vec2> outline = Outline();
    if (outline.empty() || location <= 0 || location >= 1)
        return;
    const Vec2 way{std::sin(rotation * kDegree), -std::cos(rotation * kDegree)};
    const Rect rect = Object()->LocalRect();
    const float reach = (std::abs(way.x) * rect.size.x + std::abs(way.y) * rect.size.y) / 2;
    const float half = width * reach / 2, soft = half * std::clamp(softness, kSoftestEdge, 1.0f);
    const float middle = rect.Middle().x * way.x + rect.Middle().y * way.y + Mix(-reach - half, reach + half, location);
    const float light = 0.35f * (brightness + highlight);
    const Affine& at = Object()->World();
    for (const Stripe& stripe : {Stripe{middle - half, middle - half + soft, 0, light},
                                 Stripe{middle - half + soft, middle + half - soft, light, light},
                                 Stripe{middle + half - soft, middle + half, light, 0}})
    {
        if (stripe.end <= stripe.start)
            continue;
        std::vector<Vertex> corners;
        for (const Vec2 point : Cut(Cut(outline, way, stripe.start, true), way, stripe.end, false))
        {
            const float part = (point.x * way.x + point.y * way.y - stripe.start) / (stripe.end - stripe.start);
            corners.push_back({at * point, {}, {1, 1, 1, Mix(stripe.startAlpha, stripe.endAlpha, part)}});
        }
        std::vector<std::uint16_t> triangles;
        for (std::uint16_t i = 2; i < corners.size(); ++i)
            triangles.insert(triangles.end(), {0, static_cast<std::uint16_t>(i - 1), i});
        if (!triangles.empty())
            list.Mesh(nullptr, corners, triangles);
    }
}
