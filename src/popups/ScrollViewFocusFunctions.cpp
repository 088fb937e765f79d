#include "popups/ScrollViewFocusFunctions.h"

#include "core/Clocks.h"

namespace
{
float Centred(float point, float view, float content)
{
    return std::clamp((point - 0.5f * view) / (content - view), 0.0f, 1.0f);
}

Vec2 InContent(const ScrollView& scrollView, const GameObject& item, Vec2 point)
{
    const auto content = scrollView.Content();
    return content->ToLocal(item.ToWorld(point)) - content->LocalRect().min;
}
}

Vec2 ScrollViewFocusFunctions::CalculateFocusedScrollPosition(const ScrollView& scrollView, Vec2 focusPoint)
{
    const auto content = scrollView.Content();
    const Vec2 view = scrollView.Object()->Size(), size = content->Size() * content->Scale();
    const Vec2 point = focusPoint * content->Scale();
    Vec2 position = scrollView.Position();
    if (scrollView.horizontal && view.x < size.x)
        position.x = Centred(point.x, view.x, size.x);
    if (scrollView.vertical && view.y < size.y)
        position.y = Centred(point.y, view.y, size.y);
    return position;
}

Vec2 ScrollViewFocusFunctions::CalculateFocusedScrollPosition(const ScrollView& scrollView, const GameObject& item)
{
    const Rect rect = item.LocalRect();
    return CalculateFocusedScrollPosition(scrollView, InContent(scrollView, item, rect.min + rect.size / 2));
}

Vec2 ScrollViewFocusFunctions::CalculateFocusedScrollPositionMin(const ScrollView& scrollView, const GameObject& item)
{
    return CalculateFocusedScrollPosition(scrollView, InContent(scrollView, item, item.LocalRect().min));
}

Vec2 ScrollViewFocusFunctions::CalculateFocusedScrollPositionMax(const ScrollView& scrollView, const GameObject& item)
{
    const Rect rect = item.LocalRect();
    return CalculateFocusedScrollPosition(scrollView, InContent(scrollView, item, rect.min + rect.size));
}

void ScrollViewFocusFunctions::FocusAtPoint(ScrollView& scrollView, Vec2 focusPoint)
{
    scrollView.Position(CalculateFocusedScrollPosition(scrollView, focusPoint));
}

void ScrollViewFocusFunctions::FocusOnItem(ScrollView& scrollView, const GameObject& item)
{
    scrollView.Position(CalculateFocusedScrollPosition(scrollView, item));
}

Routine ScrollViewFocusFunctions::LerpToScrollPositionCoroutine(Ref<ScrollView> scrollView, Vec2 targetNormalizedPos,
                                                                float speed)
{
    const Vec2 start = scrollView->Position();
    double last = Clocks::Real();
    for (float t = 0; t < 1;)
    {
        co_await NextFrame{};
        if (!scrollView)
            co_return;
        t = std::min(1.0f, t + speed * static_cast<float>(Clocks::Real() - std::exchange(last, Clocks::Real())));
        scrollView->Position(start + (targetNormalizedPos - start) * (1 - (1 - t) * (1 - t)));
    }
}

Routine ScrollViewFocusFunctions::FocusAtPointCoroutine(Ref<ScrollView> scrollView, Vec2 focusPoint, float speed)
{
    const Vec2 target = CalculateFocusedScrollPosition(*scrollView, focusPoint);
    return LerpToScrollPositionCoroutine(scrollView, target, speed);
}

Routine ScrollViewFocusFunctions::FocusOnItemCoroutine(Ref<ScrollView> scrollView, Ref<GameObject> item, float speed)
{
    const Vec2 target = CalculateFocusedScrollPosition(*scrollView, *item);
    return LerpToScrollPositionCoroutine(scrollView, target, speed);
}
