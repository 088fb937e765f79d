#pragma once

#include "core/Tween.h"
#include "draw/Drawable.h"

// Something of the interface that can be seen and has a colour: a picture or a text.
class Graphic : public Drawable
{
public:
    ::Color color;
    bool takesTaps = true; // a touch on it doesn't go through to what lies behind

    void OnEnable() override;
    void OnDisable() override;

    virtual ::Color Color() const { return color; }
    virtual void Color(::Color value) { color = value; }
    float Alpha() const { return Color().a; }
    void Alpha(float value);

    Tween FadeTo(float alpha, float seconds);
    Tween ColorTo(::Color value, float seconds);

    // All that are on and take taps.
    static const std::vector<Graphic*>& Shown() { return shown; }

private:
    static inline std::vector<Graphic*> shown;
};
FIELDS(Graphic, color, takesTaps)
