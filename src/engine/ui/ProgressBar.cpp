#include "ui/ProgressBar.h"

void ProgressBar::Value(float part)
{
    part = std::clamp(part, 0.0f, 1.0f);
    if (value == part)
        return;
    value = part;
    Refresh();
}

Tween ProgressBar::ValueTo(float part, float seconds)
{
    const auto begin = [this, part] { return [this, from = value, part](float way) { Value(Mix(from, part, way)); }; };
    return StartTween(Ref<Entity>(this), seconds, begin);
}

void ProgressBar::Refresh()
{
    if (!filling)
        return;
    filling->Active(value > 0);
    filling->Anchor({0, 0}, {value, 1});
    // Between the anchors lies its part of the whole; a very short one is made longer.
    const auto parent = filling->Parent();
    const float missing = parent ? std::max(0.0f, shortest - value * parent->Size().x) : 0;
    filling->Pivot({0, 0.5f});
    filling->Growth({missing, filling->Growth().y});
}
