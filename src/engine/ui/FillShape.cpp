/*
 * Draws a partly filled picture or area as a fan of triangles. FillShape::Of gives the corners in
 * a square from 0 to 1, as a box for straight ways and as a pie for round ones. DrawFilled then
 * maps each corner both to the place on the object and to the place in the texture, so the picture
 * is cut off rather than squeezed.
 */
#include "ui/FillShape.h"

#include "draw/DrawList.h"

namespace
{
constexpr float kTurn = 6.283185307179586f;

// Where a ray from the middle leaves the square; the way is counted clockwise from the top, 0 to 1.
Vec2 Rim(float way)
{
    const float angle = way * kTurn;
    const Vec2 ray{std::sin(angle), std::cos(angle)};
    // Dividing by the longer side of the ray puts its end on the edge: 0.125 is 45 degrees and
    // ends in the corner 1 1.
    return Vec2{0.5f, 0.5f} + ray * (0.5f / std::max(std::abs(ray.x), std::abs(ray.y)));
}

FillShape Pie(float fill)
{
    FillShape shape;
    shape.Add({0.5f, 0.5f});
    shape.Add(Rim(0));
    // The square's corners passed on the way are needed to keep the outline straight. A fill of
    // 0.5 passes two and gives five points: middle, top, two corners and bottom. With all four
    // there are seven, as many as FillShape holds.
    for (const float corner : {0.125f, 0.375f, 0.625f, 0.875f})
        if (corner < fill)
            shape.Add(Rim(corner));
    shape.Add(Rim(fill));
    return shape;
}

FillShape Box(Vec2 min, Vec2 max)
{
    FillShape shape;
    for (const Vec2 corner : {min, {max.x, min.y}, max, {min.x, max.y}})
        shape.Add(corner);
    return shape;
}
}

FillShape FillShape::Of(FillWay way, float fill)
{
    FillShape pie;
    switch (way)
    {
    case FillWay::Right:
        return Box({0, 0}, {fill, 1});
    case FillWay::Left:
        return Box({1 - fill, 0}, {1, 1});
    case FillWay::Up:
        return Box({0, 0}, {1, fill});
    case FillWay::Down:
        return Box({0, 1 - fill}, {1, 1});
    case FillWay::Clockwise:
        return Pie(fill);
    case FillWay::CounterClockwise:
        pie = Pie(fill);
        // The clockwise pie is mirrored left to right; the top stays where it is.
        for (Vec2& corner : pie.corners)
            corner.x = 1 - corner.x;
        return pie;
    }
    return pie;
}

void DrawFilled(DrawList& list, const Picture* picture, const Affine& at, const Rect& area, Color color, FillWay way,
                float fill)
{
    if (picture && !picture->texture) // it has gone with its pack
        return;
    const FillShape shape = FillShape::Of(way, fill);
    // What is transparent round the drawing isn't in the texture.
    Rect part = area;
    Vec2 uvMin, uvMax;
    if (picture)
    {
        // The area stands for the whole picture, so the part that is in the texture is scaled and
        // moved by the same measure.
        const Vec2 scale{area.size.x / picture->whole.size.x, area.size.y / picture->whole.size.y};
        part = {area.min + (picture->rect.min - picture->whole.min) * scale, picture->rect.size * scale};
        uvMin = picture->uvMin;
        uvMax = picture->uvMax;
    }
    std::array<Vertex, 7> vertices;
    for (std::size_t i = 0; i < shape.count; ++i)
    {
        const Vec2 corner = shape.corners[i];
        vertices[i] = {at * (part.min + corner * part.size), uvMin + (uvMax - uvMin) * corner, color};
    }
    constexpr std::uint16_t kTriangles[] = {0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5, 0, 5, 6};
    // A fan has two triangles fewer than corners: 4 corners use 6 indices, 7 use all 15.
    list.Mesh(picture ? picture->texture : nullptr, {vertices.data(), shape.count},
              std::span(kTriangles).first((shape.count - 2) * 3));
}
