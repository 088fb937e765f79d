/*
 * Runs a gift box through its stages by chaining animation callbacks. Init wires both buttons but
 * leaves them locked; ShowBox plays spawn, whose end unlocks the box. A tap then plays open, while
 * Reveal brings in the presents on its own timer.
 */
#include "effects/GiftBoxBase.h"

#include "core/Tween.h"

void GiftBoxBase::Init()
{
    btn_Box->Interactable(false);
    btn_Countinue->Interactable(false);
    // Clears earlier handlers, so that a second Init doesn't make one tap count twice.
    btn_Box->RemoveListeners();
    btn_Countinue->RemoveListeners();
    btn_Countinue->AddListener(Handler(this, &GiftBoxBase::EarnGift));
    btn_Box->AddListener(Handler(this, &GiftBoxBase::OpenBox));
}

void GiftBoxBase::ShowBox()
{
    animBoxReward->Object()->Active(true);
    animBoxReward->Play(spawn, {.loop = false, .done = Bound(this, &GiftBoxBase::ActiveButtonGift)});
}

void GiftBoxBase::ActiveButtonGift()
{
    animBoxReward->Play(idle_Close);
    btn_Box->Interactable(true);
}

void GiftBoxBase::OpenBox()
{
    btn_Box->Interactable(false); // a second tap would close it again
    animBoxReward->Play(open, {.loop = false, .done = Bound(this, &GiftBoxBase::Idle_Open)});
    StartRoutine(Reveal());
}

void GiftBoxBase::Idle_Open()
{
    animBoxReward->Play(idle_Open);
}

Routine GiftBoxBase::Reveal()
{
    // Confetti comes at 0.25 seconds; the presents start to grow at 0.575 and reach full size at
    // 0.975.
    co_await Seconds{0.25};
    confetti->Active(true);
    Parent->Scale(0);
    co_await Seconds{0.325};
    ScaleTo(Parent, 1, 0.4f);
}
