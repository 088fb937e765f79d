/*
 * Opens the game's pages in the browser, and warns instead when there is no internet.
 */
#include "settings/WebPages.h"

#include "app/Browser.h"
#include "foundation/GameUtils.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "services/ByteBrewTracking.h"

namespace
{
bool Show(const std::string& address)
{
    if (!GameUtils::CheckHasInternet())
    {
        UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
        return false;
    }
    Browser::Open(address);
    return true;
}
}

void WebPages::ShowPolicy()
{
    ByteBrewTracking::CustomEventTracking("Popup_Policy", {{"State", "ClickBtnPolicy"}});
    // With an address but no internet the player gets the warning, not the page that comes with
    // the game.
    if (const std::string address = Load().Policy; !address.empty())
        Show(address);
    else
        UIController::Instance->OpenPopupWindows(UIConstants::UIPolicyPage);
}

bool WebPages::ShowStore()
{
    const std::string address = Load().Store;
    // A missing address counts as success, even offline: nothing is opened and no warning appears.
    return address.empty() || Show(address);
}
