/*
 * Fills the popup with the one pack that SpeedUpPackManager offers and shows its points in large.
 */
#include "seasonal/SpeedUpPackController.h"

#include "foundation/EventDispatcher.h"
#include "foundation/GameUtils.h"
#include "seasonal/SpeedUpPackManager.h"
#include "store/TableStore.h"

void SpeedUpPackController::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true, .showHeart = true});
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
}

void SpeedUpPackController::UpdateUI()
{
    PopWindowsBase::UpdateUI();
    const StoreItemData data = SpeedUpPackManager::data();
    pack->SoldBy(*this, "SpeedUpPack");
    pack->Show(data);
    // front() of an empty list is undefined, and the manager returns an empty pack when the store
    // has none.
    if (data.Rewards.empty())
        return;
    // Refers into the local copy, so data has to outlive it.
    const GameRewardItem& points = data.Rewards.front();
    txtPoint->Term("SeasonPass/Point", {{"0", std::to_string(points.quantity)}});
    imgPoint->Sprite(GameUtils::GetRewardIcon(points.type, REWARD_SIZE::LARGE));
}
