/*
 * Dresses a GiftBox for stars or for keys and opens it with the rewards. The pictures and words
 * are set first, since Open starts the show.
 */
#include "map/BoxReward2020.h"

#include "foundation/EventDispatcher.h"
#include "foundation/GameSetting.h"
#include "foundation/I18nManager.h"
#include "map/GiftBox.h"
#include "map/StarRewards.h"
#include "map/TopbarMapController.h"

void BoxReward2020::SetData(int rank, const std::vector<int>& types, const std::vector<int>& quantities, bool isNewStar,
                            std::function<void()> callBack)
{
    stars->Active(isNewStar);
    if (isNewStar)
        ShowStars(rank);
    else
        ShowKeys();
    // The top bar is refreshed before the caller goes on, and only the box for keys brings the
    // navigation back itself.
    const auto closed = [isNewStar, callBack = std::move(callBack)]
    {
        if (const auto bar = TopbarMapController::Instance)
            bar->UpdateFullTopbar();
        if (!isNewStar)
            EventDispatcher::Instance.Dispatch(EventName::ShowNavi);
        if (callBack)
            callBack();
    };
    Get<GiftBox>()->Open(RewardsOf(types, quantities), closed);
}

void BoxReward2020::ShowStars(int rank)
{
    const std::string hospital = std::to_string(GameSetting::IDHospital());
    const auto gifts = Get<GiftBox>();
    // As part of the lid, the stars are hidden by Open and come back with the title once the box
    // has sprung open.
    gifts->lid.push_back(stars);
    gifts->picture->Sprite({"HospitalIcon/icon-hos" + hospital});
    for (int i = 0; i < rank; ++i)
        imgStar.at(static_cast<std::size_t>(i))->Sprite(sprStar);
    if (rank == StarRewards::kRanks)
    {
        // Only the highest rank changes the words. Hospital 3 looks for "Unlock_hos3_1" and falls
        // back to the default term.
        const std::string own = "Unlock_hos" + hospital + "_1";
        gifts->words->Term(I18nManager::CheckTermExist(own) ? own : "Unlock_Default");
    }
}

void BoxReward2020::ShowKeys()
{
    const auto gifts = Get<GiftBox>();
    gifts->picture->Sprite(sprKeys);
    gifts->header->Term("Book/KeyBox");
    gifts->words->Term("Reward_Key");
}
