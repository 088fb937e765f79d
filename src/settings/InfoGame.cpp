/*
 * Connects the policy button, which plays the click sound and has WebPages show the policy.
 */
#include "settings/InfoGame.h"

#include "foundation/AudioManager.h"
#include "settings/WebPages.h"

void InfoGame::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnPolicy,
       []
       {
           AudioManager::PlaySoundClickBtn();
           WebPages::ShowPolicy();
       });
}
