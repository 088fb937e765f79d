/*
 * Measures the active children into boxes and then either adds them up, as the layout's own wish,
 * or places them in a line. PreferredSize and Arrange both start with Measure, which fills the
 * shared boxes anew. Along and Across let one piece of code serve rows and columns.
 */
#include "ui/LineLayout.h"

#include "ui/LayoutChildren.h"
#include "ui/LayoutItem.h"

void LineLayout::Measure(Vec2 room)
{
    boxes.clear();
    ForEachLaidOut(*Object(),
                   [&](GameObject& child)
                   {
                       const Vec2 own = child.Size();
                       // Only a column can give its width to each child. In a row, Fill starts
                       // from the child's wish, and FillAlong replaces it. The width is settled
                       // before the height, which may depend on it.
                       const float given = width == ChildSize::Fill && upright ? room.x : 0;
                       Vec2 size = own;
                       if (width != ChildSize::Keep)
                           size.x = given > 0 ? given : ::PreferredSize(child).x;
                       if (height != ChildSize::Keep)
                           size.y = height == ChildSize::Fill && !upright && room.y > 0
                                        ? room.y
                                        : ::PreferredSize(child, size.x).y;
                       const auto item = child.Get<LayoutItem>();
                       boxes.push_back({&child, size, item ? item->share : 1});
                   });
}

// Gives the room that is left over to the children, or takes what is missing from them, by their shares.
void LineLayout::FillAlong(float room)
{
    // Needs at least one box, or size() - 1 wraps round. With room 300, spacing 10, one child of
    // 80 without a share and two with shares 1 and 3, 100 is used and the two get 50 and 150.
    float used = spacing * static_cast<float>(boxes.size() - 1), shares = 0;
    for (Box& box : boxes)
    {
        used += box.share > 0 ? 0 : Along(box.size);
        shares += box.share;
    }
    for (Box& box : boxes)
        if (box.share > 0)
            Along(box.size) = std::max(0.0f, (room - used) * box.share / shares);
}

Vec2 LineLayout::PreferredSize(float given)
{
    // No height is given, so Fill falls back to the wished height here.
    Measure({std::max(0.0f, given - 2 * padding.x), 0});
    Vec2 all;
    for (Box& box : boxes)
    {
        Along(all) += Along(box.size);
        Across(all) = std::max(Across(all), Across(box.size));
    }
    if (!boxes.empty())
        Along(all) += spacing * static_cast<float>(boxes.size() - 1);
    return all + padding * 2;
}

void LineLayout::Arrange()
{
    const Vec2 own = Object()->Size();
    Vec2 room = own - padding * 2;
    Measure(room);
    if (boxes.empty())
        return;
    if ((upright ? height : width) == ChildSize::Fill)
        FillAlong(Along(room));
    Vec2 total;
    for (Box& box : boxes)
        Along(total) += Along(box.size);
    Along(total) += spacing * static_cast<float>(boxes.size() - 1);

    // The first one stands to the left, or on top.
    float at =
        upright ? own.y - padding.y - (room.y - total.y) * (1 - align.y) : padding.x + (room.x - total.x) * align.x;
    for (Box& box : boxes)
    {
        // In a column, `at` is the next box's upper edge and falls. At height 200, padding 10 and
        // 100 of content, it starts at 190 for align.y 1 and at 110 for 0.
        const Vec2 corner = upright ? Vec2{padding.x + (room.x - box.size.x) * align.x, at - box.size.y}
                                    : Vec2{at, padding.y + (room.y - box.size.y) * align.y};
        PutInto(*box.object, *Object(), {corner, box.size});
        at += (upright ? -1.0f : 1.0f) * (Along(box.size) + spacing);
    }
}
