#pragma once

#include "foundation/TYPE_POPUP.h"
#include "popups/PopWindowsBase.h"
#include "store/TableStore.h"
#include "ui/Image.h"
#include "ui/Label.h"

// A row of a store that has a price.
class StoreItemBase : public Component
{
public:
    enum class STORE_ITEM_TYPE
    {
        COIN = 1, // for gems; all others for money
        GEM = 2,
        PACK = 4,
        PACKCOIN = 7
    };

    Ref<PopWindowsBase> seller;          // closes with the purchase; the full store stays
    std::string popupName = "SHOP_FULL"; // for the reports
    std::string changeType;              // likewise; that of its offer if empty
    TYPE_POPUP typeShow = TYPE_POPUP::CLICK_OPEN;
    std::function<void()> bought, claimed; // with money; and its rewards were taken

    StoreItemData data;
    STORE_ITEM_TYPE itemType = STORE_ITEM_TYPE::PACK;
    Ref<Image> imgPackIcon;
    Ref<Button> btnBuy;
    Ref<Label> txtPrice; // in money

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override;

    void InitData(const StoreItemData& pack, STORE_ITEM_TYPE type);
    void RefreshPriceButton();
    void OnClickBtnBuy();
    virtual void PlayAnimBuy() {}

    // What a product costs, or "Buy" until the shop has told it.
    static void ShowPrice(const Ref<Label>& label, std::string_view product);

    // The effect of a purchase for gems: jumps out of the picture and removes itself.
    static void PlayCopy(const Ref<GameObject>& model);

private:
    void BuyCoins();
};
FIELDS(StoreItemBase, imgPackIcon, btnBuy, txtPrice)
