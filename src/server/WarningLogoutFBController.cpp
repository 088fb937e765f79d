#include "server/WarningLogoutFBController.h"

#include "foundation/AudioManager.h"
#include "foundation/GameUtils.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "server/APIServerManager.h"

void WarningLogoutFBController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnOK, &WarningLogoutFBController::OnClickBtnOK);
    On(btnCancle, &WarningLogoutFBController::OnClickBtnClose);
}

void WarningLogoutFBController::OnClickBtnOK()
{
    AudioManager::PlaySoundClickBtn();
    OnHide(true);
    if (GameUtils::CheckHasInternet()) // else what was played since the last upload would be lost
        APIServerManager::LogOutFB();
    else
        UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
}
