/*
 * Declares a store row that keeps one booster's table row in itemData and derives reward type,
 * price and state from it when asked, so Init() has to fill it before the rest is used.
 */
#pragma once

#include "foundation/GameRewardItem.h"
#include "foundation/SharedRows.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// Sells one kind of booster for gems.
class StoreBoostItem final : public Component
{
public:
    Ref<Image> imgItem, imgRewardAnim;
    Ref<Label> txtPrice, txtRewardQuantity, txtRewardQuantityAnim, txtNameBoost, txtNumBoost, txtUnlock;
    Ref<GameObject> objPrice; // the gem beside the price
    Ref<GameObject> objQuantity, objNumboost, objAnimBuy;
    Ref<Button> btnBuy, btninforBoost;

    BoostItemData itemData;

    void OnCreate() override;

    void Init(const BoostItemData& row);
    void ClickBuy();
    void ClickInforBoost();

private:
    // A plain cast without a check, so ID_Reward has to hold a number of REWARD_TYPE.
    REWARD_TYPE Reward() const { return static_cast<REWARD_TYPE>(itemData.ID_Reward); }
    bool IsLocked() const;
    bool IsFree() const; // the first rocket
    // Worked out on each call: a row with a table price of 50 costs 0 while IsFree() holds and 50
    // afterwards.
    int Price() const { return IsFree() ? 0 : itemData.Price; }
    void ShowPrice();
    void ShowOwned();
};
FIELDS(StoreBoostItem, imgItem, imgRewardAnim, txtPrice, txtRewardQuantity, txtRewardQuantityAnim, txtNameBoost,
       txtNumBoost, txtUnlock, objPrice, objQuantity, objNumboost, objAnimBuy, btnBuy, btninforBoost)
