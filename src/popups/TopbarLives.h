#pragma once

#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// The lives in the top bar: how many there are, or how long they are unlimited. It also lets them come back.
struct TopbarLives
{
    Ref<Image> imgHeart, imgPlusHeart;
    Ref<Label> txtHeart;
    Ref<Button> btnHeart;
    bool keepsButton = false; // the layout says whether it works, not the number of lives

    void UpdateHeartTime(); // once a second
    void UpdateHeartQuantity();
    void UpdateStateBtnAddHeart(bool active);
    static bool CanShowAddHeartButton();
};
