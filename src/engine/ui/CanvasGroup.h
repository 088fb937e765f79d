#pragma once

#include "core/Tween.h"
#include "draw/DrawGroup.h"

// Fades a whole part of the interface, or keeps touches from it.
class CanvasGroup final : public DrawGroup
{
public:
    float alpha = 1;
    bool takesTaps = true;    // otherwise touches go through to what lies behind
    bool interactable = true; // otherwise its buttons don't react

    float Alpha() const { return alpha; }
    void Alpha(float value) { alpha = value; }
    Tween FadeTo(float value, float seconds);

    void Change(DrawState& state, DrawList& list) override;

    // Whether all groups around an object let its buttons react.
    static bool LetsReact(const GameObject& object);
};
FIELDS(CanvasGroup, alpha, takesTaps, interactable)
