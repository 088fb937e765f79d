#pragma once

#include "core/Tween.h"

// A row of a list that pops in each time it scrolls into view.
class ScrollItem final : public Component
{
public:
    Ref<GameObject> holder; // what grows; the row itself keeps its place

    void Set(bool overlapping, bool insideBand)
    {
        isOnScreen = insideBand;
        touches = overlapping;
    }

    // Whether it overlaps the view, and whether its middle lies in the band that counts as seen.
    void Move(bool overlapping, bool insideBand)
    {
        if (overlapping && !touches && !isOnScreen)
        {
            isOnScreen = true;
            PopIn();
        }
        else if (!overlapping && touches)
            isOnScreen = insideBand;
        touches = overlapping;
    }

    void OnCreate() override { baseScale = holder->Scale(); }
    void OnDisable() override
    {
        tween.Kill();
        holder->Scale(baseScale);
    }

private:
    void PopIn()
    {
        constexpr float kSeconds = 0.5f;
        tween.Kill();
        holder->Scale(0.5f);
        tween = ScaleTo(holder, baseScale, kSeconds).Curve(Ease::OutBack);
    }

    Vec2 baseScale{1, 1};
    bool touches = false, isOnScreen = false;
    Tween tween;
};
FIELDS(ScrollItem, holder)
