#pragma once

#include "events/TableItemEndless.h"
#include "scene/ClipPlayer.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// One step on the treasure path.
class ItemEventEndless final : public Component
{
public:
    Ref<Image> imgBox;
    Ref<GameObject> glow, iconLock;
    Ref<Label> txtBuy;
    Ref<Button> btnClaim, btnInforReward;
    std::vector<SpriteName> lstBox; // free, paid
    float besideLock = 32;          // where the words stand then

    void SetUIItem(const ItemEndlessData& step);
    const ItemEndlessData& Step() const { return modelItem; }
    bool CanClaim() const { return modelItem.Convert == 0 && modelItem.ID == 1; }

private:
    void ShowPrice();
    void ShowRewards();

    ItemEndlessData modelItem;
};
FIELDS(ItemEventEndless, imgBox, glow, iconLock, txtBuy, btnClaim, btnInforReward, lstBox, besideLock)
