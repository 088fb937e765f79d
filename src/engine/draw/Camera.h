#pragma once

#include "core/Tween.h"

// Where the scene is seen from: its object's place is the middle of the window. The last one switched on counts.
class Camera final : public Component
{
public:
    float size = 5.4f; // half the height that it shows, in units

    void OnEnable() override;
    void OnDisable() override;
    void OnAnimate() override { Look(); }

    float Size() const { return size; }
    void Size(float value);
    Tween ZoomTo(float newSize, float seconds);

    // Takes over where it stands now; the frame does so by itself.
    void Look();

    static Ref<Camera> Main();
};
FIELDS(Camera, size)
