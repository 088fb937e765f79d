#include "offers/OfferPack.h"

#include "scene/Templates.h"
#include "store/PackReward.h"
#include "store/TableStore.h"
#include "ui/LineLayout.h"

namespace
{
// Makes a row smaller that is longer than its place.
void Fit(const Ref<GameObject>& row)
{
    const auto layout = row->Get<RowLayout>();
    const float wanted = layout ? layout->PreferredSize(0).x : 0;
    if (wanted > row->Size().x)
        row->Scale(row->Size().x / wanted);
}
}

void OfferPack::SoldBy(PopWindowsBase& popup, const std::string& reportName)
{
    const auto* const how = std::any_cast<TYPE_POPUP>(&popup.args);
    seller = Ref<PopWindowsBase>(&popup);
    popupName = reportName;
    typeShow = how ? *how : TYPE_POPUP::CLICK_OPEN;
}

void OfferPack::Show(const StoreItemData& pack)
{
    InitData(pack, STORE_ITEM_TYPE::PACK);
    objSale->Active(pack.Sale > 0);
    if (saleTerm.empty())
        txtSale->Text(std::to_string(pack.Sale));
    else
        txtSale->Term(saleTerm, {{"0", std::to_string(pack.Sale)}});
    if (!groupReward1)
        return;
    groupReward1->DestroyChildren();
    groupReward2->DestroyChildren();
    for (const GameRewardItem& reward : pack.Rewards)
        AddReward(reward);
    Fit(groupReward1);
    Fit(groupReward2);
}

void OfferPack::AddReward(const GameRewardItem& reward)
{
    const bool isCurrency = PackReward::IsCurrency(reward.type);
    const auto cell =
        Templates::Create(isCurrency ? currency.name : other.name, isCurrency ? groupReward1 : groupReward2);
    cell->Get<PackReward>()->Show(reward);
    if (reward.type == REWARD_TYPE::COIN)
        cell->ToFirst();
}
