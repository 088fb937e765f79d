#pragma once

#include "core/Tween.h"
#include "ui/Image.h"

// A dot of a figure.
class PointDrawControl final : public Component
{
public:
    static constexpr float kReach = 60; // pixels from its middle, in which a finger touches it

    Ref<Image> effect; // a ring that spreads when a finger comes

    int idPoint() const; // from 1; its object's name
    void Colour(Color dot, Color line);
    void PlayEffect();

private:
    Tween growing, fading;
};
FIELDS(PointDrawControl, effect)
