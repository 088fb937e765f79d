#pragma once

#include "ui/Graphic.h"

// A soft shadow in the shape of a rounded rectangle: solid in the middle, fading over a band as wide as the corner.
class Shadows final : public Graphic
{
public:
    int shadowCornerRadius = 10;
    float shadowScale = 1.1f;                 // of the fading band, about the middle
    int shadowOffsetX = 0, shadowOffsetY = 0; // to the right and down

    void Draw(DrawList& list) override;
};
FIELDS(Shadows, shadowCornerRadius, shadowScale, shadowOffsetX, shadowOffsetY)
