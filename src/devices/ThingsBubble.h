#pragma once

#include "scene/ClipPlayer.h"
#include "ui/Image.h"
#include "ui/Label.h"

// A bubble with up to three things that are wanted at a place; what was paid for them appears there, too.
class ThingsBubble final : public Component
{
public:
    Ref<GameObject> order, coins;
    std::vector<Ref<Image>> pictures;
    Ref<Image> back;
    std::vector<float> widths; // for one to three things
    Ref<Label> amount;

    void Show(const std::vector<int>& things); // none hides it
    void ShowCoins(int value);
};
FIELDS(ThingsBubble, order, coins, pictures, back, widths, amount)
