#pragma once

#include "core/GameObject.h"
#include "ui/LayoutItem.h"

// The children that a layout has to place, in their order.
template <class Visit>
void ForEachLaidOut(const GameObject& parent, const Visit& visit)
{
    for (int i = 0; i < parent.ChildCount(); ++i)
    {
        const auto child = parent.Child(i);
        if (!child || !child->Active())
            continue;
        if (const auto item = child->Get<LayoutItem>(); !item || !item->ignored)
            visit(*child);
    }
}

// Gives a child its size and place; the rectangle is seen from the parent's lower left corner.
inline void PutInto(GameObject& child, const GameObject& parent, const Rect& rect)
{
    child.Size(rect.size);
    child.LocalPosition(rect.min + child.Pivot() * rect.size - parent.Pivot() * parent.Size());
}
