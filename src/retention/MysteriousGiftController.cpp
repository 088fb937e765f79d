/*
 * Shows the gift popup and turns a watched advert into rewards. The click checks the connection
 * and starts the advert; if it was earned, Give takes the gift, opens the reward popup and hides
 * this one. Closing counts as a refusal instead. Both ways rely on the static occasion in
 * MysteriousGift, which OnDisable sets back.
 */
#include "retention/MysteriousGiftController.h"

#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameUtils.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "retention/MysteriousGift.h"
#include "seasonal/DataHappinessTask.h"
#include "services/ByteBrewTracking.h"
#include "services/MaxController.h"
#include "store/IAPRewardController.h"

namespace
{
constexpr const char* kLocation = "Click_MysteriousGift";
}

void MysteriousGiftController::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true, .showHeart = true});
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
    Later("Strip", 1, [this] { animScroll->Play("strip"); });
}

void MysteriousGiftController::OnDisable()
{
    PopWindowsBase::OnDisable();
    // Back to the default, so that a popup opened at the player's own wish isn't counted under an
    // earlier win or loss.
    MysteriousGift::occasion = MysteriousGift::Occasion::OpenGame;
}

void MysteriousGiftController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnWatch, &MysteriousGiftController::OnClickBtnWatch);
}

void MysteriousGiftController::OnClickBtnWatch()
{
    AudioManager::PlaySoundClickBtn();
    if (!GameUtils::CheckHasInternet())
        return UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
    const auto watched = [this](bool earned)
    {
        // An advert that wasn't earned changes nothing: the gift isn't counted and the popup stays
        // for another try.
        if (earned)
            Give();
    };
    MaxController::Instance->ShowRewardedAd(Bound(this, watched), "MysteriousGift", kLocation);
}

// Whoever waits for this popup waits for the one with the rewards instead.
void MysteriousGiftController::Give()
{
    // Take has to run while the occasion still stands, so before OnHide. The exchange empties
    // onHideCallBack, so hiding this popup can't call it as well.
    IAPRewardController::Open(MysteriousGift::Take(), std::exchange(onHideCallBack, {}));
    ByteBrewTracking::TrackAdsRewardComplete({}, kLocation);
    auto& happiness = DataManager::GetDataModel().happiness;
    happiness.AddTaskScore(HappinessTask::AdvertWatched, 1);
    happiness.AddTaskScore(HappinessTask::MysteriousGiftOpened, 1);
    OnHide(false);
}

void MysteriousGiftController::OnClickBtnClose()
{
    // Before the base class closes the popup, since disabling it resets the occasion the refusal
    // is counted under.
    MysteriousGift::Refuse();
    PopWindowsBase::OnClickBtnClose();
}
