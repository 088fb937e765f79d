/*
 * Makes the settings popups known to the rest of the game. RegisterSettings adds the table and
 * component types by name, two showcase entries, and two steps of the map's chain. The functions
 * for those steps return false if they have nothing to show; otherwise they open a popup, hand it
 * next and return true.
 */
#include "settings/RegisterSettings.h"

#include "data/StoredJson.h"
#include "foundation/GameSetting.h"
#include "foundation/TableTypes.h"
#include "map/MapChain.h"
#include "popups/Showcase.h"
#include "popups/UIController.h"
#include "settings/AboutUser.h"
#include "settings/EditNameController.h"
#include "settings/EditProfileController.h"
#include "settings/HelpController.h"
#include "settings/InfoGame.h"
#include "settings/LanguageController.h"
#include "settings/NewAvatarController.h"
#include "settings/PolicyPage.h"
#include "settings/RateController.h"
#include "settings/SettingController.h"
#include "settings/WebPages.h"

namespace
{
bool AskForRating(const MapChain::Next& next)
{
    // CanAutoShowPopup has already reset the streak when it returns true, so the popup is opened
    // right after it.
    if (!RateController::CanAutoShowPopup())
        return false;
    UIController::InitUIRate({}, {}, {}, next);
    return true;
}

// Shows one waiting picture at a time. With 4 and 7 waiting, 4 is shown and 7 stays stored for
// another call. While Open_Avatar is 0, the list is left as it is.
bool ShowNewAvatar(const MapChain::Next& next)
{
    auto waiting = StoredJson::Load<std::vector<int>>(GameSetting::unlockNewAvatar.key, GameSetting::unlockNewAvatar());
    if (waiting.empty() || GameSetting::Open_Avatar() == 0)
        return false;
    // Set before the popup is opened, because NewAvatarController reads the ID from there.
    GameSetting::idNewAvatar = waiting.front();
    waiting.erase(waiting.begin());
    // The shortened list is stored before the popup opens, so the same entry isn't taken twice.
    GameSetting::unlockNewAvatar(ToText(waiting));
    UIController::InitUINewAvatar({}, {}, {}, next);
    return true;
}

// The look is passed through GameSetting, not as an argument, so it has to be set before the popup
// is started.
void ShowThanks(int look)
{
    GameSetting::ControlThanksfor = look;
    UIController::InitThankUpdate({});
}
}

void RegisterSettings()
{
    TableTypes::Add<WebPages>(WebPages::TABLE_NAME);
    // Each component is added under the exact name of its class.
    ComponentTypes::Add<SettingController>("SettingController");
    ComponentTypes::Add<LanguageController>("LanguageController");
    ComponentTypes::Add<LanguageItemController>("LanguageItemController");
    ComponentTypes::Add<EditProfileController>("EditProfileController");
    ComponentTypes::Add<AvatarItemController>("AvatarItemController");
    ComponentTypes::Add<EditNameController>("EditNameController");
    ComponentTypes::Add<NewAvatarController>("NewAvatarController");
    ComponentTypes::Add<AboutUser>("AboutUser");
    ComponentTypes::Add<InfoGame>("InfoGame");
    ComponentTypes::Add<PolicyPage>("PolicyPage");
    ComponentTypes::Add<RateController>("RateController");
    ComponentTypes::Add<HelpController>("HelpController");
    // The two entries open the same popup and differ only in the look, 0 or 1.
    Showcase::Add("UIThankUpdate", [] { ShowThanks(0); });
    Showcase::Add("UIThankUpdateNewHos", [] { ShowThanks(1); });
    MapChain::Fill(MapStep::CanAutoShowRate, AskForRating, MapTurn::Waits);
    MapChain::Fill(MapStep::CanAutoShowNewAvatar, ShowNewAvatar, MapTurn::Waits);
}
