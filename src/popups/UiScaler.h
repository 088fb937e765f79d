#pragma once

#include "core/Component.h"

// Makes the interface smaller on narrow screens, so that what fits side by side on others fits there too.
class UiScaler final : public Component
{
public:
    float baseWidth = 1920, baseHeight = 1080;

    // How much the height of the screen decides on the size, 1 being all; the rest is decided by its width.
    float raito = 1;

    void OnCreate() override { Measure(); }
    void OnAnimate() override;

private:
    void Measure();

    float measured = 0; // shape of the screen
};
FIELDS(UiScaler, baseWidth, baseHeight)
