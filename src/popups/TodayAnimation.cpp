/*
 * Pulses the object's scale endlessly while enabled, and puts back the scale it had before when
 * disabled.
 */
#include "popups/TodayAnimation.h"

void TodayAnimation::OnEnable()
{
    scaleAtRest = Object()->Scale();
    tween = ScaleTo(Object(), 1.05f, 1).Curve(Ease::OutQuad).Loops(-1).BackAndForth().OnRealTime();
}

void TodayAnimation::OnDisable()
{
    tween.Kill();
    Object()->Scale(scaleAtRest); // stopped half-way it would be larger each time
}

void TodayAnimation::callAnimations()
{
    // Ends the endless pulse first, as both tweens drive the same scale.
    tween.Kill();
    tween = ScaleTo(Object(), {1, 1.4f}, 1).Curve(Ease::OutQuad).OnRealTime();
}
