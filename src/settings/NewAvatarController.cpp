/*
 * Shows the picture whose ID is in GameSetting::idNewAvatar, which has to be set before the popup
 * opens. The picture is displayed in frame 1, and OK does the same as closing.
 */
#include "settings/NewAvatarController.h"

#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"

void NewAvatarController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnOK, &NewAvatarController::OnClickBtnClose);
}

void NewAvatarController::UpdateUI()
{
    PopWindowsBase::UpdateUI();
    imgFrame->Sprite(GameUtils::GetFrameIcon(1));
    imgAvatar->Sprite(GameUtils::GetAvatarIcon(GameSetting::idNewAvatar));
    imgFrame->ToPictureSize();
    imgAvatar->ToPictureSize();
}
