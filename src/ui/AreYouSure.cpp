/*
 * Asks once more before something is given up. Yes only hides the question; no also closes the
 * DontGiveUpController.
 */
#include "ui/AreYouSure.h"

#include "store/DontGiveUpController.h"
#include "ui/PopupSounds.h"

void AreYouSure::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    btnYes->AddListener({this, &AreYouSure::OnClickBtnYes});
    btnNo->AddListener({this, &AreYouSure::OnClickBtnNo});
}

void AreYouSure::RemoveButtonEvents()
{
    PopWindowsBase::RemoveButtonEvents();
    btnYes->RemoveListeners();
    btnNo->RemoveListeners();
}

void AreYouSure::OnClickBtnYes()
{
    PlaySound(&AudioManager::PlaySoundClickBtn);
    OnHide(false);
}

void AreYouSure::OnClickBtnNo()
{
    PlaySound(&AudioManager::PlaySoundClickBtn);
    // There may be no such controller; the question then closes just itself.
    if (DontGiveUpController::Instance)
        DontGiveUpController::Instance->OnClickBtnClose();
    OnClickBtnClose();
}
