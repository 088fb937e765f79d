#pragma once

#include "figure/Figure.h"
#include "ui/Button.h"

// A box that drops in, waits for a tap and springs open over what it holds. Whoever uses it says what that is.
class GiftBoxBase : public Component
{
public:
    Ref<Button> btn_Box, btn_Countinue;
    Ref<GameObject> Parent, confetti; // the presents, shown after the box has opened
    Ref<Figure> animBoxReward;
    std::string spawn, idle_Close, idle_Open, open; // its animations

    void Init();
    void ShowBox();
    virtual void OpenBox();
    virtual void EarnGift() {}

private:
    void ActiveButtonGift();
    void Idle_Open();
    Routine Reveal();
};
FIELDS(GiftBoxBase, btn_Box, btn_Countinue, Parent, confetti, animBoxReward, spawn, idle_Close, idle_Open, open)
