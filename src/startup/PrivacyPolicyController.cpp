/*
 * Keeps the player's agreement as a saved number that is 0 until he gives it. MenuController::GoOn
 * asks MustAsk and opens this popup instead of starting the game; the agree button then starts it.
 */
#include "startup/PrivacyPolicyController.h"

#include "foundation/SavedValue.h"
#include "server/APIServerManager.h"
#include "services/ByteBrewTracking.h"
#include "settings/WebPages.h"
#include "startup/MenuController.h"

namespace
{
constexpr SavedInt kAgreed{"PrivacyPolicy"};

void Tell(const char* state)
{
    ByteBrewTracking::CustomEventTracking("Popup_Policy", {{"State", state}});
}
}

bool PrivacyPolicyController::MustAsk()
{
    return APIServerManager::IsOn() && kAgreed() == 0;
}

void PrivacyPolicyController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnAgree, &PrivacyPolicyController::OnClickBtnAgree);
    On(btnPolicy, WebPages::ShowPolicy);
}

void PrivacyPolicyController::OnShow()
{
    PopWindowsBase::OnShow();
    Tell("OpenPopup");
}

void PrivacyPolicyController::OnClickBtnAgree()
{
    // Saved before the game starts, so MustAsk says no from here on.
    kAgreed(1);
    if (MenuController::Instance)
        MenuController::Instance->StartGame();
    Tell("ClickBtnAgree");
    OnClickBtnClose();
}
