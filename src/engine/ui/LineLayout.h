#pragma once

#include "ui/Layout.h"

// Where a layout takes the size of its children from.
enum class ChildSize
{
    Keep,   // the size that they have
    Prefer, // the size that they would like
    Fill    // the room that there is
};
ENUM_NAMES(ChildSize, Keep, Prefer, Fill)

// Places its active children one after another. See RowLayout and ColumnLayout.
class LineLayout : public Layout, public Measured
{
public:
    float spacing = 0;
    Vec2 padding;           // left and right, top and bottom
    Vec2 align{0.5f, 0.5f}; // 0 0 puts them to the lower left, 1 1 to the upper right
    ChildSize width = ChildSize::Keep, height = ChildSize::Keep;

    Vec2 PreferredSize(float width) override;

protected:
    explicit LineLayout(bool upright) : upright(upright) {}
    void Arrange() override;

private:
    struct Box
    {
        GameObject* object;
        Vec2 size;
        float share;
    };
    void Measure(Vec2 room);
    void FillAlong(float room);
    float& Along(Vec2& size) const { return upright ? size.y : size.x; }
    float& Across(Vec2& size) const { return upright ? size.x : size.y; }

    const bool upright;
    std::vector<Box> boxes; // kept for its memory
};
FIELDS(LineLayout, spacing, padding, align, width, height)

// From left to right.
class RowLayout final : public LineLayout
{
public:
    RowLayout() : LineLayout(false) {}
};
FIELDS(RowLayout)

// From top to bottom.
class ColumnLayout final : public LineLayout
{
public:
    ColumnLayout() : LineLayout(true) {}
};
FIELDS(ColumnLayout)
