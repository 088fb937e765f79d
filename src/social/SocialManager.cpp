#include "social/SocialManager.h"

#include "social/AboutTeamController.h"
#include "social/ChooseAreaController.h"
#include "social/ChooseLogoController.h"
#include "social/EditController.h"
#include "social/MemberAbout.h"
#include "social/NoticeSocial.h"

bool SocialManager::OnBackKey()
{
    if (NoticeSocial::Instance)
        NoticeSocial::Instance->OnClose();
    else if (ChooseLogoController::instance)
        ChooseLogoController::instance->ClosePopup();
    else if (ChooseAreaController::instance)
        ChooseAreaController::instance->ClosePopup();
    else if (EditController::instance)
        EditController::instance->OnClose();
    else if (MemberAbout::Instance)
        MemberAbout::Instance->ClosePopup();
    else if (AboutTeamController::Instance && !AboutTeamController::Instance->inMain)
        AboutTeamController::Instance->ClosePopup();
    else
        return false;
    return true;
}
