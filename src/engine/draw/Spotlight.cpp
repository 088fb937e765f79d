/*
 * Covers a rectangle with plain triangles and leaves holes free. Each hole becomes an outline of
 * points, whose heights cut the rectangle into slices where every edge is straight, so that the
 * rest beside the holes consists of four-cornered pieces. Faded quads then line the holes from
 * inside. All of it gathers in one mesh, which goes to the list last.
 */
#include "draw/Spotlight.h"

#include "core/GameObject.h"
#include "draw/DrawList.h"

namespace
{
constexpr int kSteps = 16;             // of a rounded corner
constexpr float kLowest = 1.0f / 4096; // slice that is still cut in two

// The right half of a hole's outline, from bottom to top; the left half mirrors it.
class Outline
{
public:
    Outline(const SpotHole& hole, Vec2 corner) : middle(hole.middle)
    {
        constexpr float kQuarter = 3.14159265f / 2;
        // Where a corner's arc has its centre, seen from the hole's middle. For a round hole it is
        // 0, so both arcs share it; with a corner of 0 all points of an end fall together.
        const Vec2 straight = hole.reach - corner;
        for (const int end : {-1, 1})
            for (int i = 0; i <= kSteps; ++i)
            {
                // From -90 to 0 degrees for the lower end, then from 0 to 90 for the upper one: y
                // never falls from point to point, as HalfWidth needs it.
                const float angle = kQuarter * (static_cast<float>(i) / kSteps - (end < 0 ? 1.0f : 0.0f));
                points.push_back({straight.x + corner.x * std::cos(angle),
                                  middle.y + static_cast<float>(end) * straight.y + corner.y * std::sin(angle)});
            }
    }

    // How far it reaches to both sides at that height; below 0 above and under the hole.
    float HalfWidth(float y) const
    {
        // Level edges are passed over, since they would divide by 0.
        for (std::size_t i = 0; i + 1 < points.size(); ++i)
            if (y >= points[i].y && y <= points[i + 1].y && points[i].y < points[i + 1].y)
                return Mix(points[i].x, points[i + 1].x, (y - points[i].y) / (points[i + 1].y - points[i].y));
        return -1;
    }
    bool Holds(Vec2 point) const { return std::abs(point.x - middle.x) < HalfWidth(point.y); }

    Vec2 middle;
    std::vector<Vec2> points; // x from the middle, y as it is
};

struct Gap
{
    // The first two at the slice's lower height, the others at its upper one.
    float left, right, upperLeft, upperRight;
};

class Cover
{
public:
    Cover(const Affine& at, const Rect& area, Color color) : at(at), area(area), color(color) {}

    void Add(const std::vector<Outline>& holes, float soft)
    {
        std::vector<float> heights{area.min.y, area.Max().y};
        for (const Outline& hole : holes)
            for (const Vec2 point : hole.points)
                heights.push_back(std::clamp(point.y, area.min.y, area.Max().y));
        std::sort(heights.begin(), heights.end());
        for (std::size_t i = 0; i + 1 < heights.size(); ++i)
            if (heights[i] < heights[i + 1])
                AddSlice(holes, heights[i], heights[i + 1]);
        for (const Outline& hole : holes)
            Soften(hole, holes, soft);
    }

    void Show(DrawList& list) const { list.Mesh(nullptr, corners, triangles); }

private:
    // What is left of the area between two heights.
    void AddSlice(const std::vector<Outline>& holes, float low, float high)
    {
        std::vector<Gap> gaps;
        for (const Outline& hole : holes)
        {
            // Asked at half height, since at its ends a slice may just touch a hole.
            if (hole.HalfWidth((low + high) / 2) < 0)
                continue;
            const float lower = std::max(hole.HalfWidth(low), 0.0f), upper = std::max(hole.HalfWidth(high), 0.0f);
            const float x = hole.middle.x;
            gaps.push_back({x - lower, x + lower, x - upper, x + upper});
        }
        if (gaps.size() == 2 && gaps[0].left > gaps[1].left)
            std::swap(gaps[0], gaps[1]);
        if (gaps.size() == 2)
        {
            const float apart = gaps[1].left - gaps[0].right, upperApart = gaps[1].upperLeft - gaps[0].upperRight;
            // Where the facing edges meet: 3 apart below and -1 above gives 3/4 of the way up.
            // With both equal this divides by 0, but then their product isn't negative and the
            // result goes unused.
            const float crossing = Mix(low, high, apart / (apart - upperApart));
            // The distance from both ends stops the recursion, as rounding could find the same
            // crossing again.
            if (apart * upperApart < 0 && crossing > low + kLowest && crossing < high - kLowest)
            {
                AddSlice(holes, low, crossing);
                AddSlice(holes, crossing, high);
                return;
            }
        }
        // The sums compare the edges at half height. If the holes overlap there, they become one
        // gap, or the piece between them would have a negative width.
        if (gaps.size() == 2 && gaps[0].right + gaps[0].upperRight > gaps[1].left + gaps[1].upperLeft)
        {
            gaps[0] = {std::min(gaps[0].left, gaps[1].left), std::max(gaps[0].right, gaps[1].right),
                       std::min(gaps[0].upperLeft, gaps[1].upperLeft),
                       std::max(gaps[0].upperRight, gaps[1].upperRight)};
            gaps.pop_back();
        }
        float left = area.min.x, upperLeft = left;
        for (const Gap& gap : gaps)
        {
            AddPiece({left, low}, {gap.left, low}, {gap.upperLeft, high}, {upperLeft, high});
            left = gap.right;
            upperLeft = gap.upperRight;
        }
        AddPiece({left, low}, {area.Max().x, low}, {area.Max().x, high}, {upperLeft, high});
    }

    void AddPiece(Vec2 a, Vec2 b, Vec2 c, Vec2 d)
    {
        // Left out only without width at both heights, so that a piece ending in a point stays.
        if (b.x > a.x || c.x > d.x)
            AddQuad({a, b, c, d}, {color, color, color, color});
    }

    void AddQuad(const std::array<Vec2, 4>& points, const std::array<Color, 4>& colors)
    {
        const auto first = static_cast<std::uint16_t>(corners.size());
        for (std::size_t i = 0; i < 4; ++i)
            corners.push_back({at * points[i], {}, colors[i]});
        for (const int corner : {0, 1, 2, 0, 2, 3})
            triangles.push_back(static_cast<std::uint16_t>(first + corner));
    }

    // Lets the cover fade out over a pixel inside the hole, except where another hole lies.
    void Soften(const Outline& hole, const std::vector<Outline>& holes, float soft)
    {
        const Color clear{color.r, color.g, color.b, 0};
        const auto shrunk = [&](Vec2 point)
        {
            // A point nearer than that stops at the middle instead of passing it.
            const Vec2 inward = hole.middle - point;
            const float length = inward.Length();
            return length > soft ? point + inward * (soft / length) : hole.middle;
        };
        for (const float side : {-1.0f, 1.0f})
            for (std::size_t i = 0; i + 1 < hole.points.size(); ++i)
            {
                const Vec2 a{hole.middle.x + side * hole.points[i].x, hole.points[i].y};
                const Vec2 b{hole.middle.x + side * hole.points[i + 1].x, hole.points[i + 1].y};
                // Judged by the middle of each edge. Comparing addresses works because the hole is
                // itself an element of the list.
                const bool open =
                    std::any_of(holes.begin(), holes.end(),
                                [&](const Outline& other) { return &other != &hole && other.Holds(Mix(a, b, 0.5f)); });
                if (!open)
                    AddQuad({a, b, shrunk(b), shrunk(a)}, {color, color, clear, clear});
            }
    }

    // Only referred to, so the transform has to outlive the cover.
    const Affine& at;
    Rect area;
    Color color;
    std::vector<Vertex> corners;
    std::vector<std::uint16_t> triangles;
};
}

void Spotlight::Draw(DrawList& list)
{
    const Affine& at = Object()->World();
    const Affine screen = list.ToScreen(at);
    std::vector<Outline> outlines;
    // A corner of 20 in a hole reaching 50 by 10 becomes 20 by 10, so that no arc passes the
    // hole's middle.
    for (const SpotHole& hole : holes)
        if (hole.reach.x > 0 && hole.reach.y > 0)
            outlines.emplace_back(hole, square ? Vec2{std::min(corner, hole.reach.x), std::min(corner, hole.reach.y)}
                                               : hole.reach);
    Cover cover(at, Object()->LocalRect(), color);
    // 1.5 pixels in the object's units, so 0.5 at three times the size. The lower limit avoids
    // dividing by 0 when the object is scaled to nothing.
    cover.Add(outlines, 1.5f / std::max(std::hypot(screen.a, screen.b), 1e-6f));
    cover.Show(list);
}
