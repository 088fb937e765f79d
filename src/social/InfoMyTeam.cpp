/*
 * Shows the player's own team, with a button to leave it and, for its leader, one to edit it.
 */
#include "social/InfoMyTeam.h"

#include "foundation/AudioManager.h"
#include "popups/UIController.h"
#include "social/NoticeSocial.h"

void InfoMyTeam::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnEdit, &InfoMyTeam::ShowEditTeam);
    // Follows teamData unchecked, so SetUITeam must have run before a tap.
    On(btnLeave, [this] { NoticeSocial::ShowWarningLeave(*teamData); });
}

void InfoMyTeam::SetUITeam(const SocialDataManager::Team& team)
{
    teamData = team;
    about->Show(*team);
    btnEdit->Object()->Active(team->IsLedByMe());
}

void InfoMyTeam::ShowEditTeam()
{
    AudioManager::PlaySoundClickBtn();
    UIController::InitUIEditTeam();
}
