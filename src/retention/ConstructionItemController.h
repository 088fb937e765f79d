#pragma once

#include "foundation/SharedRows.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// A piece of decoration in the collection book: built, to be built for cards, or still locked.
class ConstructionItemController final : public Component
{
public:
    Ref<Image> imgIcon;
    Ref<Image> groupStar; // its price
    Ref<Label> txtUnlock, txtStar;
    Ref<GameObject> goTick, groupLock, groupUnlock;
    Ref<Button> btnChoose;
    SpriteName sprCardShow, sprCardHide; // of the price: there are enough cards, or too few

    void OnEnable() override { btnChoose->AddListener(Bound(this, &ConstructionItemController::ClickChooseDecor)); }
    void OnDisable() override { btnChoose->RemoveListeners(); }

    void Init(const ItemDecorCfg& item);
    bool IsToBuild() const { return !isLock; }
    void ClickChooseDecor();

private:
    void SetUIUnlock(bool completed);
    void SetUILock();
    void Build();

    ItemDecorCfg itemDecor;
    bool isLock = true; // or built
};
FIELDS(ConstructionItemController, imgIcon, groupStar, txtUnlock, txtStar, goTick, groupLock, groupUnlock, btnChoose,
       sprCardShow, sprCardHide)
