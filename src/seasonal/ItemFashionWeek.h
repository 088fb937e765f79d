#pragma once

#include "seasonal/TableFashionWeekReward.h"
#include "seasonal/WeekProgress.h"
#include "ui/Button.h"

// One present of the Fashion Week, and the way to the next.
class ItemFashionWeek final : public Component
{
public:
    Ref<Button> btnClaim; // the whole card
    Ref<Image> card, imgLevel, icon, fill;
    Ref<Label> txtLevel, txtQuantity;
    Ref<GameObject> way, goLock, goTick, goGlow, goClaim;
    std::vector<SpriteName> sprCard, sprLevel; // claimed, to be claimed, still to come

    FashionWeekData data;

    void SetUI(const FashionWeekData& row, bool isLast);
    void LoadClaim();
    void ShowRewards(); // in a bubble

private:
    float WayPart() const;
};
FIELDS(ItemFashionWeek, btnClaim, card, imgLevel, icon, fill, txtLevel, txtQuantity, way, goLock, goTick, goGlow,
       goClaim, sprCard, sprLevel)
