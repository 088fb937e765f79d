/*
 * Shows a price and carries out the purchase for the rows that derive from it. InitData() has to
 * run before a click, because both ways to buy work from data and itemType. Coins are paid for
 * with gems right here; the other types go to PackSale, which receives the pack along with the
 * row's callbacks and report fields.
 */
#include "store/StoreItemBase.h"

#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "foundation/EventManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "store/PackSale.h"
#include "store/StoreController.h"

void StoreItemBase::OnCreate()
{
    btnBuy->AddListener(Bound(this, &StoreItemBase::OnClickBtnBuy));
}

void StoreItemBase::OnEnable()
{
    // Store prices can arrive after the row was filled, so it fills its label again then.
    // OnDisable() undoes this, so a disabled row is not called.
    EventManager::onRefreshPriceIAP += {this, &StoreItemBase::RefreshPriceButton};
}

void StoreItemBase::OnDisable()
{
    EventManager::onRefreshPriceIAP -= {this, &StoreItemBase::RefreshPriceButton};
}

void StoreItemBase::InitData(const StoreItemData& pack, STORE_ITEM_TYPE type)
{
    data = pack;
    itemType = type;
    // Comes last because it reads the product from data.
    RefreshPriceButton();
}

void StoreItemBase::RefreshPriceButton()
{
    ShowPrice(txtPrice, data.Bundle);
}

void StoreItemBase::ShowPrice(const Ref<Label>& label, std::string_view product)
{
    if (GameSetting::isLoadIAPDone)
        label->Text(GameSetting::getIAPPriceText(product));
    else
        label->Term("IAP/Buy");
}

void StoreItemBase::OnClickBtnBuy()
{
    AudioManager::PlaySoundClickBtn();
    if (itemType == STORE_ITEM_TYPE::COIN)
        BuyCoins();
    else
        PackSale{.pack = data,
                 .popupName = popupName,
                 .typeShow = typeShow,
                 .changeType = changeType,
                 .seller = seller,
                 .bought = bought,
                 .claimed = claimed}
            .Buy();
}

void StoreItemBase::BuyCoins()
{
    // Leaves before anything is saved or paid, so a player short of gems loses nothing.
    if (DataManager::m_DataCurrency().CurrentGem() < data.PriceGem)
        return StoreController::GoToGems();
    GameUtils::SaveGameRewardItem(data.Rewards.at(0), "Buy_Coin_Store", TYPE_ECONOMY::BOUGHTGEM, "Buy_Coin_Store",
                                  true);
    DataManager::m_DataCurrency().MinusGem(data.PriceGem, "BuyCoinBoost", "Buy_COIN", true);
    // Does nothing in this class; a derived row overrides it to show its effect.
    PlayAnimBuy();
}

void StoreItemBase::PlayCopy(const Ref<GameObject>& model)
{
    // The copy goes under the same parent and the model itself stays as it was, so purchases in
    // quick succession each get their own effect.
    model->Copy(model->Parent())->Active(true);
}
