/*
 * Shows one amount of coins or gems and leaves the sale to its base class. Both buttons lead to
 * the same click handler, and the type decides which one is visible.
 */
#include "store/StoreSmallItemController.h"

#include "foundation/GameUtils.h"
#include "store/PackSale.h"
#include "store/TableStore.h"

void StoreSmallItemController::OnCreate()
{
    StoreItemBase::OnCreate();
    btnBuyGem->AddListener(Bound(this, &StoreItemBase::OnClickBtnBuy));
}

void StoreSmallItemController::Init(const StoreItemData& pack, STORE_ITEM_TYPE type)
{
    // Has to come first, because ShowAmount() reads the stored pack.
    InitData(pack, type);
    const bool isForGems = type == STORE_ITEM_TYPE::COIN;
    btnBuy->Object()->Active(!isForGems);
    btnBuyGem->Object()->Active(isForGems);
    txtPriceGem->Text(std::to_string(pack.PriceGem));
    imgBg->Sprite(_sprite.at(type == STORE_ITEM_TYPE::GEM ? 1 : 0));
    imgPackIcon->Sprite("StoreIcon/" + pack.Name);
    const SpriteName icon = GameUtils::GetRewardIcon(pack.Rewards.at(0).type, REWARD_SIZE::SMALL);
    imgReward->Sprite(icon);
    imgRewardAnim->Sprite(icon);
    ShowAmount();
}

void StoreSmallItemController::ShowAmount()
{
    const bool doubled = PackSale::IsDoubled(data);
    // This is the amount the player receives, while data.Rewards keeps the table's. A pack of 100
    // that is doubled shows 200 beside the old 100; otherwise it shows +100.
    const std::string amount = std::to_string(PackSale::Rewards(data).at(0).quantity);
    txtRewardQuantity->Text(doubled ? amount : "+" + amount);
    txtRewardQuantityAnim->Text("+" + amount);
    txtPriceGemOld->Object()->Active(doubled);
    txtPriceGemOld->Text(std::to_string(data.Rewards.at(0).quantity));
    txtSale->Object()->Active(data.Sale > 0);
    txtSale->Term("IAP/Sale_off", {{"0", std::to_string(data.Sale)}});
}
