#pragma once

#include "core/Tween.h"
#include "draw/Particles.h"
#include "ui/CanvasGroup.h"
#include "ui/Label.h"

// One kind of reward in the popup of a won level: it appears, counts up, and is gone once it flies to the top bar.
class WinItem final : public Component
{
public:
    Ref<CanvasGroup> group;
    Ref<Label> txtNumber;
    Ref<GameObject> icon;
    Ref<Particles> effect;

    void Show(int amount);    // at once
    void CountTo(int amount); // from nothing
    void CountOn(int from, int amount, float seconds);
    void Finish(); // whatever still moves or counts
    void Close();
    Vec2 Place() const { return icon->Position(); } // from which it flies

private:
    void Appear();

    Tween fade, swell, count;
};
FIELDS(WinItem, group, txtNumber, icon, effect)
