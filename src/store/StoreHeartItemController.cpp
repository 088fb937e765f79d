/*
 * Fills a row with icon, gem price and formatted time, and trades gems for that time on a click.
 * Init() has to come first, since the click reads price and reward from the stored row.
 */
#include "store/StoreHeartItemController.h"

#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameUtils.h"
#include "store/StoreController.h"
#include "store/StoreItemBase.h"

void StoreHeartItemController::OnCreate()
{
    btnBuy->AddListener(Bound(this, &StoreHeartItemController::ClickBuy));
}

void StoreHeartItemController::Init(const StoreItemData& row)
{
    itemData = row;
    imgItem->Sprite("StoreIcon/" + row.Name);
    txtPrice->Text(std::to_string(row.PriceGem));
    const GameRewardItem& time = row.Rewards.at(0);
    const std::string text = GameUtils::GetRewardQuantityFormat(time.type, time.quantity);
    txtRewardQuantity->Text(text);
    txtReward->Text(text);
}

void StoreHeartItemController::ClickBuy()
{
    AudioManager::PlaySoundClickBtn();
    // Exactly the price is enough: at a price of 100, 100 gems buy and 99 lead to the gems tab
    // with nothing changed.
    if (DataManager::m_DataCurrency().CurrentGem() < itemData.PriceGem)
        return StoreController::GoToGems();
    GameUtils::SaveGameRewardItem(itemData.Rewards.at(0), "Infinityheartt", TYPE_ECONOMY::BOUGHT, "Buy_Infinityheart",
                                  true);
    DataManager::m_DataCurrency().MinusGem(itemData.PriceGem, "BuyBoostShop", "Buy_Infinityheart", true);
    StoreItemBase::PlayCopy(objAnimBuy);
    // Raised after reward and payment, so that listeners find both already made.
    DataManagerEvent::RaiseCurrencyEvents(REWARD_TYPE::HEART);
}
