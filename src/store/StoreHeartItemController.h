#pragma once

#include "store/TableStore.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// Sells a time without losing lives for gems.
class StoreHeartItemController final : public Component
{
public:
    Ref<Image> imgItem;
    Ref<Label> txtPrice, txtRewardQuantity, txtReward; // the last one jumps out when it was bought
    Ref<Button> btnBuy;
    Ref<GameObject> objAnimBuy;

    StoreItemData itemData;

    void OnCreate() override;

    void Init(const StoreItemData& row);
    void ClickBuy();
};
FIELDS(StoreHeartItemController, imgItem, txtPrice, txtRewardQuantity, txtReward, btnBuy, objAnimBuy)
