#include "popups/AreYouSure.h"

#include "foundation/AudioManager.h"
#include "offers/DontGiveUpController.h"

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
    if (DontGiveUpController::Instance)
        DontGiveUpController::Instance->OnClickBtnClose();
    OnClickBtnClose();
}
