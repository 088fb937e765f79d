/*
 * Shows and hides the bubble with the order, and moves the carried item between the places in
 * lstPoint. Carry has to come before CarryTo, since it sets the picture, the start at point 0 and
 * the visibility.
 */
#include "minigames/pins/PullPinMode.h"

#include "core/Tween.h"

void PullPinMode::ShowOrder(const SpriteName& item)
{
    SpritemCus->Sprite(item);
    objCusOrder->Object()->Active(true);
    objCusOrder->Play("ShowBBON");
}

void PullPinMode::HideOrder()
{
    objCusOrder->Object()->Active(false);
    // May be empty here, whereas Carry and CarryTo need it.
    if (SpritemNurse)
        SpritemNurse->Object()->Active(false);
}

void PullPinMode::Carry(const SpriteName& item)
{
    SpritemNurse->Show(item);
    SpritemNurse->Object()->Position(lstPoint.at(0)->Position());
    SpritemNurse->Object()->Active(true);
}

void PullPinMode::CarryTo(std::size_t point, float seconds)
{
    SlideTo(SpritemNurse->Object(), lstPoint.at(point)->Position(), seconds);
}
