#include "store/StoreAISmallController.h"

#include "foundation/GameConfigManager.h"
#include "scene/Templates.h"
#include "store/CoinConvert.h"
#include "store/StoreSmallItemController.h"
#include "store/TableStore.h"

void StoreAISmallController::OnCreate()
{
    PopWindowsBase::OnCreate();
    groupGem->DestroyChildren();
}

void StoreAISmallController::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true});
}

void StoreAISmallController::OutOfGem(int, int insufficientCurrency, const std::function<void()>& action)
{
    coinConvert->SetUI(insufficientCurrency, action);
    groupGem->DestroyChildren();
    for (const StoreItemData& pack : GameConfigManager::Instance->tableStore->PackCoin)
    {
        const auto row = Templates::Create(item.name, groupGem)->Get<StoreSmallItemController>();
        row->seller = Ref<PopWindowsBase>(this);
        row->Init(pack, StoreItemBase::STORE_ITEM_TYPE::PACKCOIN);
    }
}
