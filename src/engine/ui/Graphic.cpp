/*
 * Keeps the list of enabled graphics and changes their colour at once or over time.
 */
#include "ui/Graphic.h"

void Graphic::OnEnable()
{
    shown.push_back(this);
}

void Graphic::OnDisable()
{
    std::erase(shown, this);
}

void Graphic::Alpha(float value)
{
    ::Color changed = Color();
    // Goes through the virtual Color both ways, so a class that works out its colour differently
    // is respected.
    changed.a = value;
    Color(changed);
}

Tween Graphic::FadeTo(float alpha, float seconds)
{
    const auto begin = [this, alpha]
    { return [this, from = Alpha(), alpha](float way) { Alpha(Mix(from, alpha, way)); }; };
    return StartTween(Ref<Entity>(this), seconds, begin);
}

Tween Graphic::ColorTo(::Color value, float seconds)
{
    // The colour to start from is read when this is called.
    const auto begin = [this, value]
    { return [this, from = Color(), value](float way) { Color(Mix(from, value, way)); }; };
    return StartTween(Ref<Entity>(this), seconds, begin);
}
