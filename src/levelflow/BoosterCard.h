#pragma once

#include "scene/ClipPlayer.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// A booster in the panel before a level: locked, to buy, owned, chosen or free for some time.
class BoosterCard final : public Component
{
public:
    Ref<Button> button;
    Ref<Image> background, icon;
    SpriteName plain, active; // of the background
    Ref<GameObject> lock, check, plus, infinity;
    Ref<Label> txtQuantity; // how many there are, or how long they are free, or when they open
    Ref<ClipPlayer> anim;

    void ShowLocked(int level);
    void ShowOwned(int count, bool chosen);
    void ShowUnlimited();
    void ShowTime(const std::string& left) { txtQuantity->Text(left); }

private:
    void Show(bool isActive, bool isLocked, bool isChecked, bool isForSale, bool isUnlimited);
};
FIELDS(BoosterCard, button, background, icon, plain, active, lock, check, plus, infinity, txtQuantity, anim)
