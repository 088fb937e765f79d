#include "store/Purchase.h"

#include "data/DataManager.h"
#include "foundation/GameSetting.h"
#include "foundation/RewardGrants.h"
#include "foundation/TYPE_POPUP.h"
#include "popups/UIController.h"
#include "services/ByteBrewTracking.h"
#include "store/CoinConvert.h"
#include "store/StoreAISmallController.h"
#include "store/StoreSmallController.h"

int Purchase::Missing() const
{
    const int balance = currency == REWARD_TYPE::COIN ? DataManager::GetWorldmapCoin(GameSetting::IDWorldMap)
                                                      : DataManager::m_DataCurrency().CurrentGem();
    return std::max(price - balance, 0);
}

bool Purchase::Buy(bool raiseEvents) const
{
    if (Missing() > 0)
        return false;
    if (currency == REWARD_TYPE::COIN)
        DataManager::MinusWorldmapCoin(GameSetting::IDWorldMap, price, changeType, detail, true);
    else
        DataManager::m_DataCurrency().MinusGem(price, changeType, detail, true);
    RewardGrants::SaveListGameRewardItem(rewards, changeType, TYPE_ECONOMY::BOUGHT, detail, raiseEvents);
    return true;
}

void Purchase::OfferMissing(std::function<void()> closed, std::function<void()> paid) const
{
    const int missing = Missing();
    if (currency == REWARD_TYPE::COIN)
    {
        const int gems = CoinConvert::GemsFor(missing);
        if (DataManager::m_DataCurrency().CurrentGem() < gems)
            ByteBrewTracking::TrackIAPPopupShow("UIStoreAISmall", TYPE_POPUP::CLICK_OPEN, "Click_Upgrade");
        ByteBrewTracking::TrackIAPPopupShow("STORE_AI", TYPE_POPUP::CLICK_OPEN, changeType);
        return UIController::InitUIStoreAISmall([gems, missing, paid](Ref<StoreAISmallController> store)
                                                { store->OutOfGem(gems, missing, paid); },
                                                {}, {}, std::move(closed));
    }
    UIController::InitUIStoreSmall([missing](Ref<StoreSmallController> store) { store->SetData(missing); }, {}, {},
                                   std::move(closed));
}
