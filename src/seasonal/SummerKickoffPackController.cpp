/*
 * Runs the popup with the season's packs and the free outfit. UpdateUI refreshes every card and
 * then the outfit's button from what SummerKickoffPackManager has stored, so it has to run again
 * after a purchase. Taking the outfit opens the reward popup and closes this one.
 */
#include "seasonal/SummerKickoffPackController.h"

#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/I18nManager.h"
#include "scene/ClipPlayer.h"
#include "seasonal/SummerKickoffPackManager.h"
#include "store/IAPRewardController.h"

void SummerKickoffPackController::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true, .showHeart = true});
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
}

void SummerKickoffPackController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnFree, &SummerKickoffPackController::OnClickBtnFree);
    On(goLock, [this] { refusal.Show(goLock->Object(), I18nManager::GetTextI18n("Season/FirstBoth")); });
}

void SummerKickoffPackController::UpdateUI()
{
    PopWindowsBase::UpdateUI();
    for (const auto& card : packs)
    {
        card->pack->SoldBy(*this, "SummerKickoffPack");
        card->SetUI();
    }
    // False until both packs are bought, and again once the outfit is taken; lock, press, picture
    // and animation all follow it.
    const bool isFree = SummerKickoffPackManager::CanTakeOutfit();
    goLock->Object()->Active(!isFree);
    btnFree->Interactable(isFree);
    btnFree->Get<Image>()->Sprite(isFree ? sprBtnGreen : sprBtnGray);
    btnFree->Get<ClipPlayer>()->Enabled(isFree);
}

void SummerKickoffPackController::OnClickBtnFree()
{
    AudioManager::PlaySoundClickBtn();
    // The manager checks the conditions itself and returns an empty list when there is nothing to
    // take, so a second press opens nothing.
    const auto outfit = SummerKickoffPackManager::TakeOutfit();
    if (outfit.empty())
        return;
    // The callback moves on to the reward popup. exchange leaves an empty one here, so that OnHide
    // below can't run it as well.
    IAPRewardController::Open(outfit, std::exchange(onHideCallBack, {}));
    OnHide(false);
}
