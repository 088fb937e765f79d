/*
 * Both answers play the click sound first. Yes only hides this popup, with OnHide(false), while No
 * first closes the Don't Give Up popup, if an active one is found, and then this one through
 * OnClickBtnClose.
 */
#include "popups/AreYouSure.h"

#include "foundation/AudioManager.h"
#include "popups/UIController.h"

void AreYouSure::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnYes, &AreYouSure::OnClickBtnYes);
    On(btnNo, &AreYouSure::OnClickBtnNo);
}

void AreYouSure::OnClickBtnYes()
{
    AudioManager::PlaySoundClickBtn();
    OnHide(false);
}

void AreYouSure::OnClickBtnNo()
{
    AudioManager::PlaySoundClickBtn();
    if (const auto offer = UIController::Instance->GetActiveUIPopup(UIConstants::UIDontGiveUp))
        offer->OnClickBtnClose();
    OnClickBtnClose();
}
