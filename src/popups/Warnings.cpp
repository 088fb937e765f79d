/*
 * Opens the warning popup through UIController and sets its text in the callback that receives the
 * popup.
 */
#include "popups/Warnings.h"

#include "popups/UIController.h"
#include "popups/WarningController.h"

void Warnings::ShowWarning(WARNING_TYPE type)
{
    InitUIWarning([type](Ref<WarningController> popup) { popup->SetTextContent(type, 0); });
}

void Warnings::InitUIWarning(const PopupLoaded& onLoaded)
{
    UIController::Instance->OpenPopupWindows(UIConstants::UIWarning, onLoaded);
}
