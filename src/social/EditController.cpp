/*
 * Fills a form with the player's team, sends the edited copy to the server and, once that is
 * accepted, writes it into the shared record and redraws the screens that show it. UpdateUI fills
 * the form and OnSaveTeam reads it back, so nothing held here changes before the answer comes.
 */
#include "social/EditController.h"

#include "core/Callbacks.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "popups/UIController.h"
#include "social/AboutTeamController.h"
#include "social/Area.h"
#include "social/InfoMyTeam.h"
#include "social/MyTeamController.h"
#include "social/SocialDataManager.h"
#include "social/TeamRequests.h"
#include "social/TeamServer.h"

namespace
{
// All screens show the same record.
void Change(const SocialDataManager::Team& team, const TeamData& saved)
{
    *team = saved;
    // The record was overwritten in place, so whoever holds this team sees the new values; the
    // member list goes along as it was.
    SocialDataManager::Instance->Take(team, SocialDataManager::Instance->memberDatas);
    if (MyTeamController::Instance)
        MyTeamController::Instance->SetUITeam(team);
    if (InfoMyTeam::Instance)
        InfoMyTeam::Instance->SetUITeam(team);
    if (AboutTeamController::Instance)
        AboutTeamController::Instance->SetUITeam(team);
}
}

void EditController::OnEnable()
{
    PopWindowsBase::OnEnable();
    instance = Ref<EditController>(this);
}

void EditController::OnDisable()
{
    PopWindowsBase::OnDisable();
    instance = {};
}

void EditController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnSave, &EditController::OnSaveTeam);
}

void EditController::UpdateUI()
{
    if (SocialDataManager::Instance->IsJoinTeam())
        form->Fill(*SocialDataManager::Instance->teamData(), GameData::OnGetLevel());
}

void EditController::OnSaveTeam()
{
    AudioManager::PlaySoundClickBtn();
    const auto team = SocialDataManager::Instance->teamData();
    // A name that fails the form's check, or a player without a team, sends nothing.
    if (!form->CheckName() || !team)
        return;
    TeamData wanted = form->Read();
    wanted.idArea = static_cast<int>(Area::Asia); // nobody can choose another one yet
    // The callback holds the team itself, so the record is updated even if the popup is gone by
    // then; only the hiding needs the popup.
    const auto saved = [popup = Ref<EditController>(this), team, wanted](const APIResultBase&)
    {
        Change(team, wanted);
        if (popup)
            popup->OnHide(true);
    };
    TeamServer::Ask("APITeamEdit", APITeamEdit(wanted), saved, TeamForm::SayRefusal);
}
