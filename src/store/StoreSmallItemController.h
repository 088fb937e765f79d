#pragma once

#include "store/StoreItemBase.h"

// One amount of coins or gems.
class StoreSmallItemController final : public StoreItemBase
{
public:
    Ref<Image> imgBg, imgReward, imgRewardAnim;
    Ref<Label> txtRewardQuantity, txtRewardQuantityAnim;
    Ref<Label> txtPriceGemOld; // the amount before it was doubled
    Ref<Button> btnBuyGem;     // in place of btnBuy, for coins
    Ref<Label> txtPriceGem, txtSale;
    Ref<GameObject> objAnimBuy;
    std::vector<SpriteName> _sprite; // the ground below coins, and below gems

    void OnCreate() override;

    void Init(const StoreItemData& pack, STORE_ITEM_TYPE type);
    void PlayAnimBuy() override { PlayCopy(objAnimBuy); }

private:
    void ShowAmount();
};
FIELDS(StoreSmallItemController, imgBg, imgReward, imgRewardAnim, txtRewardQuantity, txtRewardQuantityAnim,
       txtPriceGemOld, btnBuyGem, txtPriceGem, txtSale, objAnimBuy, _sprite)
