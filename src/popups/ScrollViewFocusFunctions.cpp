/*
 * Turns a place in the content into a scroll position that brings it to the middle of the view,
 * then goes there at once or over several frames. The variants for an item convert a part of its
 * rectangle with PointOf, and all of them end in the overload that takes a point. The coroutine
 * variants work out the target once, when they are called, so a glide doesn't follow content that
 * moves or grows meanwhile.
 */
#include "popups/ScrollViewFocusFunctions.h"

#include "core/Clocks.h"
#include "ui/TouchRouter.h"

namespace
{
// A part of the item's rectangle: 0 0 is its lower left corner, 1 1 its upper right one.
Vec2 PointOf(const ScrollView& view, const GameObject& item, Vec2 part)
{
    const auto content = view.Content();
    const Rect rect = item.LocalRect();
    // Goes through world space, so the item may lie at any depth. Subtracting the content's lower
    // left corner makes the result count from there: if its rectangle begins at x -200, a local x
    // of -50 becomes 150.
    return content->ToLocal(item.ToWorld(rect.min + rect.size * part)) - content->LocalRect().min;
}

float Centred(float point, float content, float view, float now)
{
    // The middle of the view can only travel from view / 2 to content - view / 2, which is mapped
    // to 0..1. With content 1000 and view 400, point 500 gives 300 / 600 = 0.5, and point 100
    // gives less than 0 and is clamped. The comparison also keeps the divisor above zero.
    return content > view ? std::clamp((point - view / 2) / (content - view), 0.0f, 1.0f) : now;
}
}

Vec2 ScrollViewFocusFunctions::CalculateFocusedScrollPosition(Ref<ScrollView> scrollView, Vec2 focusPoint)
{
    const auto content = scrollView->Content();
    const Vec2 view = scrollView->Object()->Size(), now = scrollView->Position();
    // The view's size knows nothing of the content's scale, so both size and point are scaled
    // first: 1000 at scale 0.5 takes up 500.
    const Vec2 size = content->Size() * content->Scale(), point = focusPoint * content->Scale();
    return {scrollView->horizontal ? Centred(point.x, size.x, view.x, now.x) : now.x,
            scrollView->vertical ? Centred(point.y, size.y, view.y, now.y) : now.y};
}

Vec2 ScrollViewFocusFunctions::CalculateFocusedScrollPosition(Ref<ScrollView> scrollView, Ref<GameObject> item)
{
    return CalculateFocusedScrollPosition(scrollView, PointOf(*scrollView, *item, {0.5f, 0.5f}));
}

Vec2 ScrollViewFocusFunctions::CalculateFocusedScrollPositionMin(Ref<ScrollView> scrollView, Ref<GameObject> item)
{
    return CalculateFocusedScrollPosition(scrollView, PointOf(*scrollView, *item, {}));
}

Vec2 ScrollViewFocusFunctions::CalculateFocusedScrollPositionMax(Ref<ScrollView> scrollView, Ref<GameObject> item)
{
    return CalculateFocusedScrollPosition(scrollView, PointOf(*scrollView, *item, {1, 1}));
}

void ScrollViewFocusFunctions::FocusAtPoint(Ref<ScrollView> scrollView, Vec2 focusPoint)
{
    scrollView->Position(CalculateFocusedScrollPosition(scrollView, focusPoint));
}

void ScrollViewFocusFunctions::FocusOnItem(Ref<ScrollView> scrollView, Ref<GameObject> item)
{
    scrollView->Position(CalculateFocusedScrollPosition(scrollView, item));
}

Routine ScrollViewFocusFunctions::LerpToScrollPositionCoroutine(Ref<ScrollView> scrollView, Vec2 targetNormalizedPos,
                                                                float speed)
{
    const Vec2 from = scrollView->Position();
    const double begin = Clocks::Real();
    for (float way = 0; way < 1;)
    {
        co_await NextFrame{};
        // Tested after each wait, as the view may have gone between two frames. A touch ends the
        // glide for good, where it is.
        if (!scrollView || TouchRouter::IsHeld(*scrollView->Object()))
            co_return;
        // At speed 2, a quarter of a second gives 0.5. The cap makes the last step land on the
        // target and ends the loop, which needs a speed above 0.
        way = std::min(static_cast<float>(Clocks::Real() - begin) * speed, 1.0f);
        // Slows down towards the end: at half the time, 1 - 0.5 * 0.5 = 0.75 of the way is done.
        scrollView->Position(Mix(from, targetNormalizedPos, 1 - (1 - way) * (1 - way)));
    }
}

Routine ScrollViewFocusFunctions::FocusAtPointCoroutine(Ref<ScrollView> scrollView, Vec2 focusPoint, float speed)
{
    return LerpToScrollPositionCoroutine(scrollView, CalculateFocusedScrollPosition(scrollView, focusPoint), speed);
}

Routine ScrollViewFocusFunctions::FocusOnItemCoroutine(Ref<ScrollView> scrollView, Ref<GameObject> item, float speed)
{
    return LerpToScrollPositionCoroutine(scrollView, CalculateFocusedScrollPosition(scrollView, item), speed);
}
