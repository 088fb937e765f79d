#pragma once

#include "hospital/RankBadge.h"
#include "ui/Button.h"
#include "ui/Label.h"
#include "ui/ProgressBar.h"

// The card of one rank: its stars, the way to its next gift, and the gift.
class ItemFashionQuest final : public Component
{
public:
    Ref<RankBadge> badge;
    Ref<GameObject> objProgress, objReward, objClaim;
    Ref<Button> btnClaim, btnShowReward;
    Ref<Label> txtProgress;
    Ref<ProgressBar> progressBar;
    Color inFocus, aside;

    int rank = 0;

    void SetData(int shown);
    void Focus(bool focused);
    void Grow(float seconds); // towards the size that goes with it

private:
    int Gift() const; // the one that the card is about

    bool ischeckOn = false;
};
FIELDS(ItemFashionQuest, badge, objProgress, objReward, objClaim, btnClaim, btnShowReward, txtProgress, progressBar,
       inFocus, aside)
