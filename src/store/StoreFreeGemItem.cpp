/*
 * Gives away gems and then makes the player wait. The end of the wait is saved with the purchase
 * data, so it outlives the row, and CountDown() compares it with the clock every second to show
 * either the button or the time left. A claim saves the reward, starts the next wait and lets the
 * gems fly. GetTimeCountDown() is static, so the wait can be asked for without a row.
 */
#include "store/StoreFreeGemItem.h"

#include "data/DataIAP.h"
#include "data/DataManager.h"
#include "data/PurchaseKeys.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameUtils.h"
#include "foundation/MonoExtensions.h"
#include "foundation/StoredTime.h"
#include "popups/EffectController.h"

namespace
{
DataIAP& Saved()
{
    return DataManager::GetDataModel().iap;
}

void StartCountDown(int seconds)
{
    Saved().SetString(DataKey::IAPKey::TimeCountDownFreeGem, StoredTime::In(seconds));
}
}

void StoreFreeGemItem::OnCreate()
{
    btnBuy->AddListener(Bound(this, &StoreFreeGemItem::ClickBuy));
}

void StoreFreeGemItem::Init(const StoreItemData& row)
{
    itemData = row;
    txtRewardQuantity->Text("+" + std::to_string(row.Rewards.at(0).quantity));
    MonoExtensions::InvokeRepeatingSafe(
        Ref<Component>(this), [this] { CountDown(); }, RealSeconds{1}, RealSeconds{1});
    // The first repeat comes only after a second, so the row is filled once by hand.
    CountDown();
}

void StoreFreeGemItem::CountDown()
{
    const int left = GetTimeCountDown();
    btnBuy->Object()->Active(left <= 0);
    objTime->Active(left > 0);
    txtTime->Text(GameUtils::GetTimeStringUIMap(left));
}

int StoreFreeGemItem::GetTimeCountDown()
{
    // Where the saved text yields no time, -1 stands in and counts as ready.
    const int left = StoredTime::SecondsLeft(Saved().GetString(DataKey::IAPKey::TimeCountDownFreeGem)).value_or(-1);
    const int whole = GameConfigManager::Instance->tableStore->FreeGem.at(0).Time;
    // No wait can be longer than a whole one. With a Time of 3600 and 5000 seconds left, a new
    // wait of 3600 is saved and returned.
    if (left > whole) // the clock was set back since
        StartCountDown(whole);
    return std::min(left, whole);
}

void StoreFreeGemItem::ClickBuy()
{
    AudioManager::PlaySoundClickBtn();
    // Asked again because the button's state can be up to a second old.
    if (GetTimeCountDown() > 0)
        return;
    const GameRewardItem gems = itemData.Rewards.at(0);
    GameUtils::SaveGameRewardItem(gems, "ClaimFreeGem", TYPE_ECONOMY::BOUGHT, "ClaimFreeGem", false);
    StartCountDown(itemData.Time);
    EffectController& effects = *EffectController::Instance;
    effects.CollectRewards(gems.type, imgItem->Object()->Position(), effects.GetEndPosition(gems.type),
                           [type = gems.type] { DataManagerEvent::RaiseCurrencyEvents(type); });
    CountDown();
}
