/*
 * Works out sizes and world transforms only when somebody reads them. Setters store a value and
 * mark the place stale; World, Size and LocalPosition first settle a pending layout. Update then
 * goes from the topmost parent down and recomputes what is out of date. Changes of anchors, pivot
 * or growth also call Reshaped, which asks for a new layout.
 */
#include "core/Place.h"

void Place::Above(const Place* parent)
{
    above = parent;
    Changed();
    if (above)
        Reshaped();
}

void Place::Reshaped()
{
    ++shapes;
    // Parents get the new number too, so whoever watches one notices changes anywhere below it.
    for (const Place* place = this; place; place = place->above)
        place->shape = shapes;
    layoutPending = true;
}

Vec2 Place::ParentSize() const
{
    if (!above)
        return {};
    above->Update();
    return above->size;
}

Vec2 Place::AnchorPoint() const
{
    if (!above)
        return {};
    // Between two different anchors the pivot picks the point: anchors 0 and 1 with pivot 0.5 give
    // 0.5. In a parent 200 wide with pivot 0 that is 100.
    const Vec2 anchor = anchorMin + (anchorMax - anchorMin) * pivot;
    return (anchor - above->pivot) * ParentSize();
}

void Place::Update() const
{
    if (above)
        above->Update();
    // The parent's count rises with each recomputation, so a moved parent is noticed here without
    // having to tell its children.
    if (!stale && (!above || parentCount == above->count))
        return;
    // Anchors 0 and 1 in a parent 200 wide with growth -40 give 160. With equal anchors or no
    // parent, the size is the growth.
    size = (anchorMax - anchorMin) * ParentSize() + growth;
    world = Affine::Of(AnchorPoint() + offset, rotation, scale);
    if (above)
    {
        world = above->world * world;
        parentCount = above->count;
    }
    stale = false;
    ++count;
}

const Affine& Place::World() const
{
    Settle();
    Update();
    return world;
}

void Place::Offset(Vec2 value)
{
    // An equal value leaves the place and all below it up to date.
    if (offset == value)
        return;
    offset = value;
    Changed();
}

Vec2 Place::LocalPosition() const
{
    Settle();
    return AnchorPoint() + offset;
}

void Place::LocalPosition(Vec2 value)
{
    Offset(value - AnchorPoint());
}

Vec2 Place::Position() const
{
    const Affine& at = World();
    return {at.tx, at.ty};
}

void Place::Position(Vec2 value)
{
    LocalPosition(above ? above->ToLocal(value) : value);
}

void Place::Rotation(float degrees)
{
    if (rotation == degrees)
        return;
    rotation = degrees;
    Changed();
}

void Place::Scale(Vec2 value)
{
    if (scale == value)
        return;
    scale = value;
    Changed();
}

Vec2 Place::WorldScale() const
{
    const Affine& at = World();
    // These are lengths, so a mirrored scale of -2 comes out as 2.
    return {std::hypot(at.a, at.b), std::hypot(at.c, at.d)};
}

void Place::Anchor(Vec2 min, Vec2 max)
{
    anchorMin = min;
    anchorMax = max;
    Changed();
    Reshaped();
}

void Place::Pivot(Vec2 value)
{
    if (pivot == value)
        return;
    pivot = value;
    Changed();
    Reshaped();
}

Vec2 Place::Size() const
{
    Settle();
    Update();
    return size;
}

void Place::Size(Vec2 value)
{
    Growth(value - (anchorMax - anchorMin) * ParentSize());
}

void Place::Growth(Vec2 value)
{
    if (growth == value)
        return;
    growth = value;
    Changed();
    Reshaped();
}

void Place::Fill(float left, float top, float right, float bottom)
{
    Anchor({0, 0}, {1, 1});
    Growth({-left - right, -top - bottom});
    // Margins 10 left and 30 right with pivot 0.5 give 5 - 15 = -10: the middle moves left by 10.
    Offset(Vec2{left, bottom} * (Vec2{1, 1} - pivot) - Vec2{right, top} * pivot);
}

Rect Place::LocalRect() const
{
    const Vec2 extent = Size();
    return {-(pivot * extent), extent};
}
