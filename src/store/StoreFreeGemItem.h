#pragma once

#include "store/TableStore.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// The gems that the store gives away now and then.
class StoreFreeGemItem final : public Component
{
public:
    Ref<Image> imgItem;
    Ref<Label> txtRewardQuantity, txtTime;
    Ref<GameObject> objTime;
    Ref<Button> btnBuy;

    StoreItemData itemData;

    void OnCreate() override;

    void Init(const StoreItemData& row);
    void ClickBuy();

    static int GetTimeCountDown(); // seconds until there are more; below 1 there are some now

private:
    void CountDown();
};
FIELDS(StoreFreeGemItem, imgItem, txtRewardQuantity, txtTime, objTime, btnBuy)
