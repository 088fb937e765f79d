#include "events/ItemEventEndless.h"

#include "core/Callbacks.h"
#include "events/EventEndLessController.h"
#include "events/TableIAPEndless.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "popups/UIController.h"

void ItemEventEndless::SetUIItem(const ItemEndlessData& step)
{
    modelItem = step;
    const bool isPaid = step.Convert != 0;
    imgBox->Sprite(lstBox.at(isPaid ? 1 : 0));
    glow->Active(CanClaim());
    iconLock->Active(!CanClaim());
    txtBuy->Object()->Offset({CanClaim() ? 0 : besideLock, txtBuy->Object()->Offset().y});
    if (isPaid)
        ShowPrice();
    else
        txtBuy->Term("Free");
    for (const auto& button : {btnClaim, btnInforReward})
        button->RemoveListeners();
    const auto claim = [this] { EventEndLessController::Instance->Take(Ref<ItemEventEndless>(this)); };
    btnClaim->AddListener(CanClaim() ? std::function<void()>(Bound(this, claim))
                                     : [] { EventEndLessController::Instance->ShowHint(); });
    btnInforReward->AddListener(CanClaim() ? std::function<void()>(Bound(this, claim))
                                           : Bound(this, &ItemEventEndless::ShowRewards));
}

void ItemEventEndless::ShowPrice()
{
    const auto& packs = GameConfigManager::Instance->tableIAPEndless.datas;
    const auto pack = std::ranges::find(packs, modelItem.ID, &ItemIAPEndless::ID);
    if (pack != packs.end() && GameSetting::isLoadIAPDone)
        txtBuy->Text(GameSetting::getIAPPriceText(pack->BundleID));
    else
        txtBuy->Term("IAP/Buy");
}

void ItemEventEndless::ShowRewards()
{
    AudioManager::PlaySoundClickBtn();
    UIController::ShowRewards(btnInforReward, modelItem.Rewards, 1.2f);
}
