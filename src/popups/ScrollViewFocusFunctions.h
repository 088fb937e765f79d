#pragma once

#include "core/Component.h"
#include "ui/ScrollView.h"

// Brings a point or an object of a scroll view's content into the middle of the view. Positions are those of
// ScrollView::Position; points are pixels from the content's lower left corner.
//
//     StartRoutine(ScrollViewFocusFunctions::FocusOnItemCoroutine(list, row->Object(), 2)); // there in half a second
class ScrollViewFocusFunctions
{
public:
    static Vec2 CalculateFocusedScrollPosition(const ScrollView& scrollView, Vec2 focusPoint);
    static Vec2 CalculateFocusedScrollPosition(const ScrollView& scrollView, const GameObject& item);
    // The same for the item's lower left and upper right corner.
    static Vec2 CalculateFocusedScrollPositionMin(const ScrollView& scrollView, const GameObject& item);
    static Vec2 CalculateFocusedScrollPositionMax(const ScrollView& scrollView, const GameObject& item);

    static void FocusAtPoint(ScrollView& scrollView, Vec2 focusPoint);
    static void FocusOnItem(ScrollView& scrollView, const GameObject& item);

    // Glide there in 1 / speed seconds.
    static Routine LerpToScrollPositionCoroutine(Ref<ScrollView> scrollView, Vec2 targetNormalizedPos, float speed);
    static Routine FocusAtPointCoroutine(Ref<ScrollView> scrollView, Vec2 focusPoint, float speed);
    static Routine FocusOnItemCoroutine(Ref<ScrollView> scrollView, Ref<GameObject> item, float speed);
};
