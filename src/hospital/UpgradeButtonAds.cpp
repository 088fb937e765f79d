/*
 * Runs a button that trades an advert for help in the coming level. Show reads the chosen and
 * offered state from UpgradeAdverts. Watch starts the advert, and its callback stores the choice
 * and then has the screen redraw its buttons.
 */
#include "hospital/UpgradeButtonAds.h"

#include "foundation/AudioManager.h"
#include "foundation/Durations.h"
#include "foundation/GameUtils.h"
#include "hospital/UpgradeAdverts.h"
#include "hospital/UpgradeController.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "services/MaxController.h"

void UpgradeButtonAds::Show()
{
    const bool chosen = UpgradeAdverts::Chosen() == id;
    // A chosen help stays visible even when it is no longer offered.
    Object()->Active(chosen || UpgradeAdverts::IsOffered(id));
    const int amount = static_cast<int>(UpgradeAdverts::Amount(id));
    txtMore->Text("+" + (unit == "s" ? Durations::Seconds(amount) : std::to_string(amount) + unit));
    GrButton(!chosen);
}

void UpgradeButtonAds::GrButton(bool isFree)
{
    grfree->Active(isFree);
    grActive->Active(!isFree);
}

void UpgradeButtonAds::Watch()
{
    if (!UpgradeAdverts::IsOffered(id))
        return;
    AudioManager::PlaySoundClickBtn();
    if (!GameUtils::CheckHasInternet())
        return UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
    // Copies the id, so the choice is booked even if the button is gone when the advert ends.
    const auto watched = [id = id](bool earned)
    {
        if (!earned)
            return;
        UpgradeAdverts::Choose(id);
        if (UpgradeController::Instance)
            UpgradeController::Instance->SetUiButtonAds();
    };
    if (MaxController::Instance)
        MaxController::Instance->ShowRewardedAd(watched, UpgradeAdverts::Place(id), "AdsUpgrade");
}
