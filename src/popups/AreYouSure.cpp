#include "popups/AreYouSure.h"

#include "foundation/AudioManager.h"
#include "offers/DontGiveUpController.h"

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
