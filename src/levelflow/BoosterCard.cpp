/*
 * Turns a booster's state into five flags for Show, which sets every picture on each call, so no
 * mark of the former state stays. ShowUnlimited leaves the old text standing until ShowTime
 * replaces it.
 */
#include "levelflow/BoosterCard.h"

void BoosterCard::ShowLocked(int level)
{
    Show(false, true, false, false, false);
    txtQuantity->Term("Level", {{"0", std::to_string(level)}});
}

void BoosterCard::ShowOwned(int count, bool chosen)
{
    // A chosen booster is not offered even at count 0: it shows "x0".
    const bool isOffered = !chosen && count == 0;
    Show(chosen, false, chosen, isOffered, false);
    txtQuantity->Text(isOffered ? "" : "x" + std::to_string(count));
}

void BoosterCard::ShowUnlimited()
{
    Show(true, false, false, false, true);
}

void BoosterCard::Show(bool isActive, bool isLocked, bool isChecked, bool isForSale, bool isUnlimited)
{
    constexpr float kFaded = 0.45f;
    background->Sprite(isActive ? active : plain);
    icon->Alpha(isLocked ? kFaded : 1);
    lock->Active(isLocked);
    check->Active(isChecked);
    plus->Active(isForSale);
    infinity->Active(isUnlimited);
    anim->Play(isActive ? "animation" : "idle");
}
