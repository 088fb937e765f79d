#include "services/AIHelpServiceManager.h"

#include "popups/UIController.h"

void AIHelpServiceManager::ShowFAQsWithConfig()
{
    UIController::Instance->OpenPopupWindows(UIConstants::UIHelp);
}

void AIHelpServiceManager::Answer()
{
    if (!hasNewMessage)
        return ShowFAQsWithConfig();
    ShowMissKeyMessage();
    Reset();
}
