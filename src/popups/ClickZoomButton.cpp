/*
 * Scales an object while it is pressed and tints the pictures in objImg until the release. Both
 * tweens aim at sizes derived from the scale stored at creation, so quick taps in a row don't add
 * up.
 */
#include "popups/ClickZoomButton.h"

#include "ui/Image.h"

namespace
{
constexpr float kZoomSeconds = 0.2f;
constexpr Color kPlain{1, 1, 1, 1}, kPressed{200.f / 255, 200.f / 255, 200.f / 255, 1};
}

void ClickZoomButton::OnCreate()
{
    originalScale = Scaled()->Scale();
}

void ClickZoomButton::OnDestroy()
{
    tween1.Kill();
    tween2.Kill();
}

void ClickZoomButton::OnPress(const PointerEvent&)
{
    Tint(kPressed);
    // The opposite tween must stop first, or both would write the same scale.
    tween1.Kill();
    tween2 = ScaleTo(Scaled(), originalScale * PressedScale(), kZoomSeconds);
}

void ClickZoomButton::OnPointerUp(const PointerEvent&)
{
    Tint(kPlain);
    tween2.Kill();
    tween1 = ScaleTo(Scaled(), originalScale, kZoomSeconds);
}

void ClickZoomButton::Tint(Color color) const
{
    for (const auto& object : objImg)
        if (const auto image = object ? object->Get<Image>() : Ref<Image>())
            image->Color(color);
}
