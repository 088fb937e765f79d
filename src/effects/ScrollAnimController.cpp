/*
 * Tells the rows of a sideways list at each scroll whether they overlap the view and lie in the
 * middle band. The first frame just records where they stand, so those already visible don't pop
 * in.
 */
#include "effects/ScrollAnimController.h"

void ScrollAnimController::OnFirstFrame()
{
    items = scrollRect->Content()->GetAllBelow<ScrollItem>();
    for (const auto& item : items)
        item->Set(Overlaps(*item->Object()), IsInside(*item->Object()));
    scrollRect->AddListener(Bound(this, &ScrollAnimController::Look));
}

void ScrollAnimController::Look()
{
    // Rows destroyed since are dropped before the loop follows their references.
    std::erase_if(items, [](const Ref<ScrollItem>& item) { return !item; });
    for (const auto& item : items)
        item->Move(Overlaps(*item->Object()), IsInside(*item->Object()));
}

bool ScrollAnimController::Overlaps(const GameObject& item) const
{
    const Rect view = Object()->LocalRect(), row = item.LocalRect();
    const float left = Object()->ToLocal(item.ToWorld(row.min)).x;
    const float right = Object()->ToLocal(item.ToWorld(row.Max())).x;
    return right > view.min.x && left < view.Max().x;
}

bool ScrollAnimController::IsInside(const GameObject& item) const
{
    const float x = item.Position().x;
    return midLeft->Position().x <= x && x <= midRight->Position().x;
}
