#pragma once

#include "store/StoreItemBase.h"

// One pack of an offer's popup, with its price.
class OfferPack final : public StoreItemBase
{
public:
    Ref<GameObject> objSale;
    Ref<Label> txtSale;
    std::string saleTerm = "IAP/Sale_off";      // without one the number stands alone
    Ref<GameObject> groupReward1, groupReward2; // coins, gems and lives; everything else. Not everywhere
    TemplateName currency, other;

    void SoldBy(PopWindowsBase& popup, const std::string& reportName); // which closes with the purchase
    void Show(const StoreItemData& pack);

private:
    void AddReward(const GameRewardItem& reward);
};
FIELDS(OfferPack, objSale, txtSale, saleTerm, groupReward1, groupReward2, currency, other)
