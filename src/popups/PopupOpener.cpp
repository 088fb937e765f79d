/*
 * Turns a call on one of the small opener objects into a request to UIController, which does the
 * opening. Callbacks and arguments are moved along, so the openers keep nothing between calls.
 */
#include "popups/PopupOpener.h"

#include "popups/UIController.h"

void PopupOpener::operator()(PopupLoaded onLoaded, std::any args, std::function<void()> onShowCallBack,
                             std::function<void()> onHideCallBack) const
{
    UIController::Instance->OpenPopupWindows(path, onLoaded, std::move(args), std::move(onShowCallBack),
                                             std::move(onHideCallBack));
}

void PopupChooser::operator()(PopupLoaded onLoaded, std::any args, std::function<void()> onShowCallBack,
                              std::function<void()> onHideCallBack) const
{
    // Asked anew at each call, so the template follows how the game stands at that moment.
    const PopupChoice chosen = choose();
    // The braces leave one parameter empty to reach the model and the season pass flag behind it.
    UIController::Instance->OpenPopupWindows(chosen.path, onLoaded, std::move(args), std::move(onShowCallBack),
                                             std::move(onHideCallBack), {}, chosen.model, chosen.isSeasonPass);
}

void ScreenOpener::operator()() const
{
    UIController::Instance->AddScreen(path);
}

void PopupOpenerWithHide::operator()(PopupLoaded onLoaded, std::function<void()> onHideCallBack) const
{
    // The empty braces hold the places of the arguments and the show callback, which this kind of
    // opener doesn't offer.
    UIController::Instance->OpenPopupWindows(path, onLoaded, {}, {}, std::move(onHideCallBack));
}
