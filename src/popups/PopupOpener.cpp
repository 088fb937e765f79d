#include "popups/PopupOpener.h"

#include "popups/UIController.h"

void PopupOpener::operator()(PopupLoaded onLoaded, std::any args, std::function<void()> onShowCallBack,
                             std::function<void()> onHideCallBack) const
{
    UIController::Instance->OpenPopupWindows(path, onLoaded, std::move(args), std::move(onShowCallBack),
                                             std::move(onHideCallBack));
}

void PopupOpenerWithHide::operator()(PopupLoaded onLoaded, std::function<void()> onHideCallBack) const
{
    UIController::Instance->OpenPopupWindows(path, onLoaded, {}, {}, std::move(onHideCallBack));
}
