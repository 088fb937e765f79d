#pragma once

#include "core/Tween.h"

// Shrinks under the finger, and darkens some pictures meanwhile.
class ClickZoomButton : public Component
{
public:
    std::vector<Ref<GameObject>> objImg;

    void OnCreate() override;
    void OnDestroy() override;
    void OnPress(const PointerEvent&) override;
    void OnPointerUp(const PointerEvent&) override;

protected:
    virtual Ref<GameObject> Scaled() const { return Object(); }
    virtual float PressedScale() const { return 0.9f; }

private:
    void Tint(Color color) const;

    Vec2 originalScale{1, 1};
    Tween tween1, tween2; // of the release and of the press
};
FIELDS(ClickZoomButton, objImg)

// The same, but the first of the pictures grows instead.
class ClickZoomOutButton final : public ClickZoomButton
{
protected:
    Ref<GameObject> Scaled() const override { return objImg.at(0); }
    float PressedScale() const override { return 1.05f; }
};
FIELDS(ClickZoomOutButton)
