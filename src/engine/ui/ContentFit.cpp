/*
 * Sets the chosen sides of its object to the preferred size plus padding, within the limits.
 */
#include "ui/ContentFit.h"

namespace
{
float Within(float value, float least, float most)
{
    // The lower limit wins: 50 with least 80 and most 60 gives 80.
    return std::max(least, most > 0 ? std::min(value, most) : value);
}
}

void ContentFit::FitWidth(bool value)
{
    if (width == value)
        return;
    width = value;
    MarkChanged();
}

void ContentFit::Arrange()
{
    const auto object = Object();
    Vec2 size = object->Size();
    if (width)
        size.x = Within(PreferredSize(*object).x + 2 * padding.x, least.x, most.x);
    // Measured after the width, since that decides how a text breaks.
    if (height)
        size.y = Within(PreferredSize(*object, size.x - 2 * padding.x).y + 2 * padding.y, least.y, most.y);
    object->Size(size);
}
