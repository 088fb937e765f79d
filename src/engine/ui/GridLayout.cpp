/*
 * Works out columns and rows from the number of children and the width, then places each child in
 * its cell. PreferredSize and Arrange share Count, Columns and Extent, so that the size asked for
 * agrees with the places given. Columns is at least 1, which the divisions by it rely on.
 */
#include "ui/GridLayout.h"

#include "ui/LayoutChildren.h"

int GridLayout::Count() const
{
    int count = 0;
    ForEachLaidOut(*Object(), [&](const GameObject&) { ++count; });
    return count;
}

int GridLayout::Columns(int count, float width) const
{
    if (rows > 0)
        return std::max(1, (count + rows - 1) / rows);
    if (columns > 0)
        return columns;
    if (width <= 0)
        return std::max(1, count);
    constexpr float kRounding = 0.01f;
    // The last column has no spacing after it, so one is added to the width. Cells of 100 with
    // spacing 10 in 320 give 330 / 110 = 3; the small extra keeps a rounding error from making
    // that 2.
    return std::max(1, static_cast<int>((width - 2 * padding.x + spacing.x + kRounding) / (cell.x + spacing.x)));
}

Vec2 GridLayout::Extent(int columnCount, int rowCount) const
{
    const Vec2 counts{static_cast<float>(columnCount), static_cast<float>(rowCount)};
    return cell * counts + spacing * (counts - Vec2{1, 1});
}

Vec2 GridLayout::PreferredSize(float width)
{
    const int count = Count();
    // Without children Extent would subtract a spacing that isn't there.
    if (count == 0)
        return padding * 2;
    const int perRow = Columns(count, width);
    return Extent(std::min(perRow, count), (count + perRow - 1) / perRow) + padding * 2;
}

void GridLayout::Arrange()
{
    const auto object = Object();
    const Vec2 own = object->Size(), room = own - padding * 2;
    const int count = Count(), perRow = Columns(count, own.x), rowCount = (count + perRow - 1) / perRow;
    // Places count upwards from the bottom, so the rows go down from here; align.y shares out the
    // height left over.
    const float top = own.y - padding.y - (room.y - Extent(perRow, rowCount).y) * (1 - align.y);
    int index = 0;
    ForEachLaidOut(
        *object,
        [&](GameObject& child)
        {
            const int row = index / perRow, column = index % perRow;
            // The last row may hold fewer: of 7 children in rows of 3 it has one, and is aligned
            // by its own width.
            const float width = Extent(std::min(perRow, count - row * perRow), 1).x;
            const float left = padding.x + (room.x - width) * align.x;
            const Vec2 step = cell + spacing;
            PutInto(
                child, *object,
                {{left + static_cast<float>(column) * step.x, top - static_cast<float>(row) * step.y - cell.y}, cell});
            ++index;
        });
}
