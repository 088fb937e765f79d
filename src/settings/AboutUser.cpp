#include "settings/AboutUser.h"

#include "data/DataLoginUtils.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConstan.h"
#include "foundation/GameSetting.h"
#include "popups/UIController.h"
#include "server/APIServerManager.h"
#include "services/ByteBrewTracking.h"
#include "settings/WebPages.h"

void AboutUser::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnDelete, &AboutUser::OnClickBtnDelete);
    On(btnPolicy,
       []
       {
           AudioManager::PlaySoundClickBtn();
           WebPages::ShowPolicy();
       });
}

void AboutUser::UpdateUI()
{
    const std::string& build = GameSetting::versionBuildCode;
    txtVersion->Text(GameConstan::AppVersion + (build.empty() ? "" : " (" + build + ")"));
    txtUserID->Term("Settings/UserID", {{"0", std::to_string(DataLoginUtils::SyncUserId())}});
    for (const auto& object : {txtUserID->Object(), btnDelete->Object()})
        object->Active(APIServerManager::IsOn());
}

void AboutUser::OnClickBtnDelete()
{
    AudioManager::PlaySoundClickBtn();
    ByteBrewTracking::CustomEventTracking("Popup_About", {{"State", "ClicKButtonDelete"}});
    UIController::InitUIAccountProgress();
    OnHide(false);
}
