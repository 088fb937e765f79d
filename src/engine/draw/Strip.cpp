/*
 * Turns a row of points into one mesh with soft edges. The row is cut at sharp turns, and each
 * part becomes a series of lines across the stroke, four corners each, joined to the line before.
 * Caps are such lines too, growing from a tip or shrinking to one.
 */
#include "draw/Strip.h"

namespace
{
constexpr int kCapSteps = 5;
constexpr int kAcross = 4; // corners beside each point: two where the colour is full, two where it has faded out

class Stroke
{
public:
    explicit Stroke(DrawList& list) : list(list)
    {
        const Affine screen = list.ToScreen({});
        soft = 1 / std::hypot(screen.a, screen.b);
        // The lists are shared by all strokes, so a second one made before Show would empty the
        // first.
        corners.clear();
        triangles.clear();
    }

    void Add(std::span<const StripPoint> points)
    {
        if (points.empty())
            return;
        const Vec2 first = Way(points, 0), last = Way(points, points.size() - 1);
        Cap(points.front(), first, -1);
        for (std::size_t i = 0; i < points.size(); ++i)
            Across(points[i].at, Way(points, i), points[i].width / 2, points[i].color);
        Cap(points.back(), last, 1);
        // The next part must not be joined to this one.
        started = false;
    }

    void Show() const { list.Mesh(nullptr, corners, triangles); }

private:
    // Where the stroke leads at a point.
    static Vec2 Way(std::span<const StripPoint> points, std::size_t i)
    {
        const Vec2 before = points[i > 0 ? i - 1 : 0].at, after = points[std::min(i + 1, points.size() - 1)].at;
        const float length = Distance(before, after);
        // A single point, or neighbours at the same place, have no direction; any will do for a
        // round dot.
        return length > 0 ? (after - before) / length : Vec2{1, 0};
    }

    // Half a circle, as ever shorter lines across.
    void Cap(const StripPoint& point, Vec2 way, float side)
    {
        const float radius = point.width / 2;
        for (int step = 0; step < kCapSteps; ++step)
        {
            // A cap at the start goes from 90 down to 18 degrees, one at the end from 18 up to 90.
            // The lines thus follow each other along the stroke, with the tip outermost.
            const float angle = 1.5707963f * static_cast<float>(side < 0 ? kCapSteps - step : step + 1) / kCapSteps;
            Across(point.at + way * (side * radius * std::sin(angle)), way, radius * std::cos(angle), point.color);
        }
    }

    void Across(Vec2 at, Vec2 way, float radius, Color color)
    {
        const Vec2 side{-way.y, way.x};
        const Color clear{color.r, color.g, color.b, 0};
        // With a radius of 5 and a pixel of 1, full colour reaches to 4.5 and is gone at 5.5.
        const float inner = std::max(radius - soft / 2, 0.0f), outer = radius + soft / 2;
        const auto first = static_cast<std::uint16_t>(corners.size());
        corners.push_back({at + side * outer, {}, clear});
        corners.push_back({at + side * inner, {}, color});
        corners.push_back({at - side * inner, {}, color});
        corners.push_back({at - side * outer, {}, clear});
        // Three quads back to the line before. If this line begins at corner 4, the first quad is
        // 0, 4, 5 and 0, 5, 1.
        if (std::exchange(started, true))
            for (int i = 0; i + 1 < kAcross; ++i)
                for (const int corner : {i - kAcross, i, i + 1, i - kAcross, i + 1, i + 1 - kAcross})
                    triangles.push_back(static_cast<std::uint16_t>(first + corner));
    }

    DrawList& list;
    float soft; // a pixel of the window
    bool started = false;
    static inline std::vector<Vertex> corners; // kept for their room
    static inline std::vector<std::uint16_t> triangles;
};

bool TurnsSharply(Vec2 before, Vec2 at, Vec2 after)
{
    const Vec2 in = at - before, out = after - at;
    // The cosine of the turn is below 0.9, so it is more than about 26 degrees. Points at the same
    // place give 0 on both sides and don't count as a turn.
    return in.x * out.x + in.y * out.y < 0.9f * in.Length() * out.Length();
}
}

void DrawStrip(DrawList& list, std::span<const StripPoint> points)
{
    constexpr std::size_t kMost = 2000; // corners are counted in 16 bits
    // Of a longer stroke the beginning is dropped.
    points = points.last(std::min(points.size(), kMost));
    Stroke stroke(list);
    std::size_t begin = 0;
    for (std::size_t i = 1; i + 1 < points.size(); ++i)
        if (TurnsSharply(points[i - 1].at, points[i].at, points[i + 1].at))
        {
            stroke.Add(points.subspan(begin, i + 1 - begin));
            // The turning point belongs to both parts, whose caps together make the corner round.
            begin = i;
        }
    stroke.Add(points.subspan(begin));
    stroke.Show();
}
