#pragma once

#include "ui/ScrollView.h"

// Brings a place in the content of a scroll view into the middle of the view. Positions are those of ScrollView.
class ScrollViewFocusFunctions
{
public:
    // The point counts from the content's lower left corner. A direction that can't scroll keeps its position.
    static Vec2 CalculateFocusedScrollPosition(Ref<ScrollView> scrollView, Vec2 focusPoint);
    static Vec2 CalculateFocusedScrollPosition(Ref<ScrollView> scrollView, Ref<GameObject> item);
    static Vec2 CalculateFocusedScrollPositionMin(Ref<ScrollView> scrollView, Ref<GameObject> item);
    static Vec2 CalculateFocusedScrollPositionMax(Ref<ScrollView> scrollView, Ref<GameObject> item);

    static void FocusAtPoint(Ref<ScrollView> scrollView, Vec2 focusPoint);
    static void FocusOnItem(Ref<ScrollView> scrollView, Ref<GameObject> item);

    // Glide there in 1 / speed seconds of real time, unless a finger holds the list.
    static Routine LerpToScrollPositionCoroutine(Ref<ScrollView> scrollView, Vec2 targetNormalizedPos, float speed);
    static Routine FocusAtPointCoroutine(Ref<ScrollView> scrollView, Vec2 focusPoint, float speed);
    static Routine FocusOnItemCoroutine(Ref<ScrollView> scrollView, Ref<GameObject> item, float speed);
};
