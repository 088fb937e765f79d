/*
 * Turns the touches and keys of a frame into actions on popups. Read asks the shared rules first
 * and calls Press only when none of them takes the key. Press lets the state of the game decide
 * whether the current popup should close, and that popup can still take the key itself through
 * OnBackKey.
 */
#include "popups/BackKey.h"

#include "core/Input.h"
#include "foundation/CheatQA.h"
#include "foundation/GameSetting.h"
#include "gameplay/UIGameplay.h"     // upwards: pauses a level where no popup is open
#include "map/MapButtonController.h" // upwards: ends the game on the map alone
#include "map/TopbarMapController.h" // upwards: any touch closes its explanations
#include "popups/UIController.h"
#include "ui/TouchFinder.h"

std::vector<BackKey::Rule> BackKey::rules;

namespace
{
// A touch closes the top bar's explanations as it begins. One that also ends in that frame may have opened them.
bool IsBesideTopbar(const Touch& touch)
{
    const auto touched = TouchFinder::Find(touch.at).object;
    return !touched || !touched->IsUnder(*TopbarMapController::Instance->Object());
}
}

void BackKey::Add(Rule rule)
{
    // The same function is kept once, so adding it again neither repeats it nor changes its place
    // in the order.
    if (std::ranges::find(rules, rule) == rules.end())
        rules.push_back(rule);
}

void BackKey::Read()
{
    // While text is typed, a space or a letter must not open popups.
    if (!Input::WantsText())
        ReadShortcuts();
    const auto closes = [](const Touch& touch) { return !touch.ended || (touch.began && IsBesideTopbar(touch)); };
    if (TopbarMapController::Instance && std::ranges::any_of(Input::Touches(), closes))
        TopbarMapController::Instance->HideInfoKeyCard();
    const bool isBlocked = controller.imgOverlay->Active(); // like all taps
    // The rules run only for a key press that isn't blocked, and none_of stops at the first that
    // returns true, so later ones aren't asked.
    if (Input::Pressed(Key::Back) && !isBlocked && std::ranges::none_of(rules, [](const Rule rule) { return rule(); }))
        Press();
}

void BackKey::ReadShortcuts()
{
    if (!CheatQA::Instance || !CheatQA::Instance->isDebugAndroid)
        return;
    if (Input::Pressed(Key::Space))
        UIController::InitUIRate();
    if (Input::Pressed(Key::A))
        UIController::InitUIStarterPack();
    if (Input::Pressed(Key::B))
        UIController::InitUISpecialOffer();
}

void BackKey::Press()
{
    // Popups that are gone must leave the list first, because the checks below take any entry for
    // an open popup.
    std::erase_if(controller.lstPopupShow, [](const auto& popup) { return !popup; });
    const bool closes = GameSetting::STATE_GAME == StateGame::GAMEPLAY ? PressInLevel() : PressElsewhere();
    const auto popup =
        closes && controller.currentPopup ? controller.currentPopup->Get<PopWindowsBase>() : Ref<PopWindowsBase>();
    if (popup && !popup->OnBackKey())
        popup->OnClickBtnClose();
}

bool BackKey::IsInFront() const
{
    return controller.currentPopup && (PopWindowsBase::isShowPopup || controller.currentPopup->Active());
}

bool BackKey::PressInLevel() const
{
    // An entry in the list keeps the level from being paused, even when no popup is in front and
    // the key then does nothing.
    if (!controller.lstPopupShow.empty())
        return IsInFront();
    if (UIGameplay::Instance && !GameSetting::isPauseGame)
        UIGameplay::Instance->PauseGame();
    return false;
}

bool BackKey::PressElsewhere() const
{
    if (IsInFront())
        return true;
    if (!MapButtonController::Instance)
        return false;
    // Something is still listed though nothing is in front, so the question about quitting must
    // not open as well.
    if (!controller.lstPopupShow.empty())
        return true;
    UIController::InitUIQuitGame();
    return false;
}
