#include "store/CoinConvert.h"

#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/TableGameConfig.h"
#include "popups/UIController.h"
#include "store/StoreAISmallController.h"
#include "store/StoreController.h"

namespace
{
constexpr const char* kReason = "Convert";
constexpr const char* kDetail = "ConvertGemToCoin";
}

int CoinConvert::GemsFor(int coins)
{
    const auto rate = static_cast<float>(GameConfigManager::Instance->tableGameConfig.convert_GemToCoin);
    const float gems = static_cast<float>(coins) / rate;
    return gems > 0 && gems < 1 ? 1 : static_cast<int>(std::nearbyint(gems)); // halves go to the even neighbour
}

void CoinConvert::SetUI(int missingCoins, std::function<void()> newAction)
{
    missing = missingCoins;
    owned = DataManager::GetWorldmapCoin(GameSetting::IDWorldMap);
    action = std::move(newAction);
    const int gems = GemsFor(missing);
    const bool enough = DataManager::m_DataCurrency().CurrentGem() >= gems;
    txtCurrency->Text(std::to_string(missing));
    txtContent->Object()->Active(enough);
    imgGem->Active(enough);
    if (enough)
        txtGemConvert->Text(std::to_string(gems));
    else
        txtGemConvert->Term("Go_to_store");
    btnConvert->RemoveListeners();
    btnConvert->AddListener(Bound(this, enough ? &CoinConvert::Swap : &CoinConvert::OpenStore));
}

void CoinConvert::Swap()
{
    AudioManager::PlaySoundClickBtn();
    const int map = GameSetting::IDWorldMap;
    if (action)
    {
        std::exchange(action, {})();
        DataManager::MinusWorldmapCoin(map, owned, kReason, kDetail, true);
    }
    else
        GameUtils::SaveGameRewardItem({.type = REWARD_TYPE::COIN, .quantity = missing, .map_id = map}, kReason,
                                      TYPE_ECONOMY::BOUGHTGEM, kDetail, true);
    DataManager::m_DataCurrency().MinusGem(GemsFor(missing), kReason, kDetail, true);
    StoreAISmallController::Instance->OnHide(true);
}

void CoinConvert::OpenStore()
{
    AudioManager::PlaySoundClickBtn();
    const auto popup = StoreAISmallController::Instance;
    const auto fill = [](Ref<StoreController> store)
    {
        store->locationShow = "Click_ShopGem";
        store->OpenStoreGems(0);
    };
    UIController::InitUIStore(fill, {}, {}, std::exchange(popup->onHideCallBack, {}));
    popup->OnHide(false);
}
