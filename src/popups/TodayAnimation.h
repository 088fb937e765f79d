#pragma once

#include "core/Tween.h"

// Lets its object breathe, such as today's row of a calendar.
class TodayAnimation final : public Component
{
public:
    void OnEnable() override;
    void OnDisable() override;

    void callAnimations(); // stretches it once, for buttons and clips

private:
    Tween tween;
    Vec2 scaleAtRest;
};
FIELDS(TodayAnimation)
OPERATIONS(TodayAnimation, callAnimations)
