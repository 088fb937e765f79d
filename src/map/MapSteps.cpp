/*
 * Defines what the map does by itself on a visit, as steps for MapChain. A step that opens
 * something gives it next to call afterwards and returns true; one that has nothing to show
 * returns false and leaves next alone. RegisterMapSteps ties each function to its MapStep and, for
 * three of them, to a special turn.
 */
#include "core/Callbacks.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameSetting.h"
#include "map/MapButtonController.h"
#include "map/MapChain.h"
#include "map/MapController.h"
#include "map/RegisterMap.h"
#include "map/TopbarMapController.h"
#include "popups/UIConstants.h"
#include "popups/UIController.h"
#include "retention/MysteriousGift.h" // upwards: it comes up by itself

namespace
{
using Next = MapChain::Next;

bool CanShowPopupNavi(const Next& next)
{
    constexpr int kLastWithoutPack = 3;
    // Reading the flag also clears it, so one request opens the list once.
    if (!std::exchange(MapController::CanShowPopupNaviDownload, false))
        return false;
    MapFeatures::ClickBtnMap(next, kLastWithoutPack);
    return true;
}

bool CanAutoShowGameWin(const Next& next)
{
    return MapChain::WaitWhile([] { return UIController::IsOpen(UIConstants::UIGameWin); }, next);
}

bool CanAutoCheckRewardKey(const Next& next)
{
    // This step returns true whatever there is to show, so the chain relies on next being called
    // even when there is no reward. The other steps that go through the top bar or
    // CheckFinishDecorHos do the same.
    TopbarMapController::Instance->CheckShowRewardKey(next);
    return true;
}

bool CanAutoCheckNewHospitalReward(const Next& next)
{
    // The same check runs again in a later step with false.
    MapController::Instance->CheckFinishDecorHos(next, true);
    return true;
}

bool CanAutoShowMysteriousGift(const Next& next)
{
    // The setting is looked at first; with 0 the gift isn't even asked whether it could come up.
    if (GameSetting::Open_Ads_AutoShow_MySyster == 0 || !MysteriousGift::CanAutoShowPopup())
        return false;
    UIController::InitUIMysteriousGift({}, {}, {}, next);
    return true;
}

bool CanAutoCheckRewardStarDecor(const Next& next)
{
    TopbarMapController::Instance->UpdateStars(true, 0, next);
    return true;
}

bool CanAutoCheckCompletedDecor(const Next& next)
{
    TopbarMapController::Instance->CheckCompletedDecor(next);
    return true;
}

bool CanAutoCheckFinishDecorHos(const Next& next)
{
    MapController::Instance->CheckFinishDecorHos(next, false);
    return true;
}

bool CanShowHandButtonPlay(const Next&)
{
    // Set before the event goes out, so that whoever handles it finds the hand allowed.
    MapButtonController::canShowHand = true;
    EventDispatcher::Instance.Dispatch(EventName::ShowHandPlay);
    // Nothing was opened that could call next, so the step doesn't claim the turn.
    return false;
}
}

void RegisterMapSteps()
{
    MapChain::Fill(MapStep::CanShowPopupNavi, CanShowPopupNavi, MapTurn::Aside);
    MapChain::Fill(MapStep::CanAutoShowGameWin, CanAutoShowGameWin, MapTurn::Aside);
    MapChain::Fill(MapStep::CanAutoCheckRewardKey, CanAutoCheckRewardKey);
    MapChain::Fill(MapStep::CanAutoCheckNewHospitalReward, CanAutoCheckNewHospitalReward);
    MapChain::Fill(MapStep::CanAutoShowMysteriousGift, CanAutoShowMysteriousGift, MapTurn::Waits);
    MapChain::Fill(MapStep::CanAutoCheckRewardStarDecor, CanAutoCheckRewardStarDecor);
    MapChain::Fill(MapStep::CanAutoCheckCompletedDecor, CanAutoCheckCompletedDecor);
    MapChain::Fill(MapStep::CanAutoCheckFinishDecorHos, CanAutoCheckFinishDecorHos);
    MapChain::Fill(MapStep::CanShowHandButtonPlay, CanShowHandButtonPlay);
}
