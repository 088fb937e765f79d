/*
 * Keeps a list of the enabled layouts and runs those whose fields, object shape or basis changed
 * since their last run. SettleAll works in rounds for as long as placing is pending: self-sizing
 * layouts go from the innermost outwards, then the others from the outermost inwards, since a
 * parent's size decides its children's. While it runs, a nested call returns at once.
 */
#include "ui/Layout.h"

#include "core/Lifecycle.h"
#include "ui/LayoutItem.h"

namespace
{
// Nested layouts settle in two or three rounds; two that contradict each other never do.
constexpr int kMostRounds = 10;
}

void Layout::OnEnable()
{
    all.push_back(this);
    MarkChanged();
}

void Layout::OnDisable()
{
    std::erase(all, this);
}

void Layout::MarkChanged()
{
    changed = true;
    Object()->Reshaped();
}

void Layout::RunIfChanged()
{
    const auto object = Object();
    if (!changed && seenShape == object->Shape() && seenBasis == Basis())
        return;
    // Cleared before the call, so that a MarkChanged during Arrange still counts. Shape and basis
    // are read after it, so that what Arrange did to them counts as seen.
    changed = false;
    Lifecycle::Guard(*this, [this] { Arrange(); });
    seenShape = object->Shape();
    seenBasis = Basis();
}

void Layout::SettleAll()
{
    if (settling)
        return;
    settling = true;
    for (int round = 0; round < kMostRounds && Place::layoutPending; ++round)
    {
        // Cleared first, so that whatever sets it during this round asks for another.
        Place::layoutPending = false;
        for (Layout* const layout : all)
            layout->depth = layout->Object()->Level();
        std::sort(all.begin(), all.end(), [](const Layout* a, const Layout* b) { return a->depth < b->depth; });
        for (auto layout = all.rbegin(); layout != all.rend(); ++layout)
            if ((*layout)->SizesItself())
                (*layout)->RunIfChanged();
        for (Layout* const layout : all)
            if (!layout->SizesItself())
                layout->RunIfChanged();
    }
    Place::layoutPending = false;
    settling = false;
}

Vec2 PreferredSize(const GameObject& object, float width)
{
    // -1 means no wish on that axis. Wishes of 80 by 20 and 120 by 10, with an item preferring 0
    // by 40, give 120 by 40.
    Vec2 wish{-1, -1};
    for (const auto& component : object.Components())
        if (const auto measured = dynamic_cast<Measured*>(component.get()); measured && component->Enabled())
        {
            const Vec2 size = measured->PreferredSize(width);
            wish = {std::max(wish.x, size.x), std::max(wish.y, size.y)};
        }
    const Vec2 own = object.Size();
    if (const auto item = object.Get<LayoutItem>())
        wish = {item->preferred.x > 0 ? item->preferred.x : wish.x, item->preferred.y > 0 ? item->preferred.y : wish.y};
    return {wish.x < 0 ? own.x : wish.x, wish.y < 0 ? own.y : wish.y};
}
