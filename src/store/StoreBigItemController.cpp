#include "store/StoreBigItemController.h"

#include "foundation/GameUtils.h"
#include "foundation/MonoExtensions.h"
#include "scene/Templates.h"
#include "store/PackOffer.h"
#include "store/PackReward.h"
#include "store/PackSale.h"
#include "store/TableStore.h"

void StoreBigItemController::Init(const StoreItemData& pack, STORE_ITEM_TYPE type)
{
    InitData(pack, type);
    imgHeader->Sprite(pack.Name.starts_with("Pack") ? "StoreIcon/Ui_store_pack_title1"
                                                    : "StoreIcon/Ui_store_pack_title2");
    txtTitle->Term("IAP/" + pack.Name);
    imgPackIcon->Sprite("StoreIcon/" + pack.Name);
    ShowBadge();
    ShowRewards();
    countdown.Stop();
    objTime->Active(pack.Time > 0);
    if (pack.Time <= 0)
        return;
    countdown = MonoExtensions::InvokeRepeatingSafe(
        Ref<Component>(this), [this] { CountDown(); }, RealSeconds{1}, RealSeconds{1});
    CountDown();
}

void StoreBigItemController::ShowBadge()
{
    const bool isCheaper = data.Sale > 0;
    objSale->Active((isCheaper || data.Bonus > 0) && !PackSale::IsDoubled(data));
    txtSale->Term(isCheaper ? "IAP/Sale_off" : "IAP/Bonus",
                  {{"0", std::to_string(isCheaper ? data.Sale : data.Bonus)}});
}

void StoreBigItemController::ShowRewards()
{
    groupReward1->DestroyChildren();
    groupReward2->DestroyChildren();
    const std::vector<GameRewardItem> given = PackSale::Rewards(data);
    for (std::size_t i = 0; i < given.size(); ++i)
        AddReward(i, given);
}

void StoreBigItemController::AddReward(std::size_t index, const std::vector<GameRewardItem>& given)
{
    const GameRewardItem& reward = given[index];
    const bool isCurrency = PackReward::IsCurrency(reward.type);
    const auto cell =
        isCurrency ? Templates::Create(currency.name, groupReward1) : Templates::Create(groupBoost.name, groupReward2);
    const auto shown = cell->Get<PackReward>();
    if (given == data.Rewards)
        shown->Show(reward);
    else
        shown->ShowDoubled(data.Rewards[index], reward);
    if (reward.type == REWARD_TYPE::COIN)
        cell->ToFirst();
}

void StoreBigItemController::CountDown()
{
    const PackOffer* const offer = PackOffer::Find(data.Name);
    const int left = offer && offer->secondsLeft ? offer->secondsLeft() : 0;
    if (left > 0)
        return txtCountdownTime->Text(GameUtils::GetTimeStringUIMap(left));
    txtCountdownTime->Term("IAP/Ended");
    countdown.Stop();
}
