#pragma once

#include "hospital/Wardrobe.h"
#include "scene/ClipPlayer.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// Something to wear, in the wardrobe's list.
class ItemFashion final : public Component
{
public:
    Ref<Label> txtHeader, txtPrice, txtEvent, txtTimeCountdown, txtBubble;
    Ref<Image> img_Icon;
    Ref<GameObject> img_lock, objLocked, objLineSelect, objTime;
    Ref<GameObject> btnChosen; // a tick in place of a button
    Ref<Button> btnSelItem, btnBuy, btnPuton, btnEvent, btnGo;
    Ref<ClipPlayer> objBubble;

    Wardrobe::Part part;

    bool SetData(const Wardrobe::Part& shown); // false when there is nothing to be seen of it
    void Refresh();
    void Select(bool selected) { objLineSelect->Active(selected); }
    void ToggleBubble(int order); // how to get it
    void HideBubble();

private:
    void CountDown();

    RoutineHandle countdown;
};
FIELDS(ItemFashion, txtHeader, txtPrice, txtEvent, txtTimeCountdown, txtBubble, img_Icon, img_lock, objLocked,
       objLineSelect, objTime, btnChosen, btnSelItem, btnBuy, btnPuton, btnEvent, btnGo, objBubble)
