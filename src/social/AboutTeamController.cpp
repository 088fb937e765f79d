/*
 * Fills the popup of one team and answers its buttons. SetData passes the team to SetUITeam, which
 * stores it in teamData; joining, leaving and the kick event read it from there, so a team must be
 * set before they run. After a member is kicked, the team is asked from the server again and goes
 * back through SetData.
 */
#include "social/AboutTeamController.h"

#include "core/Callbacks.h"
#include "foundation/AudioManager.h"
#include "foundation/I18nManager.h"
#include "popups/UIController.h"
#include "social/NoticeSocial.h"
#include "social/TeamJoining.h"
#include "social/TeamRequests.h"
#include "social/TeamResults.h"
#include "social/TeamServer.h"

void AboutTeamController::OnEnable()
{
    PopWindowsBase::OnEnable();
    EventDispatcher::Instance.AddListener(EventName::KickMember, {this, &AboutTeamController::EventKickTeam});
}

void AboutTeamController::OnDisable()
{
    PopWindowsBase::OnDisable();
    EventDispatcher::Instance.RemoveListener(EventName::KickMember, {this, &AboutTeamController::EventKickTeam});
}

void AboutTeamController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnJoin, &AboutTeamController::JoinTeam);
    On(btnInfoPoint, &AboutTeamController::ShowInfoPoint);
    // Reads teamData when tapped, so it is about the team shown then, not the one at binding.
    On(btnLeave, [this] { NoticeSocial::ShowWarningLeave(*teamData); });
    On(btnEdit,
       []
       {
           AudioManager::PlaySoundClickBtn();
           UIController::InitUIEditTeam();
       });
}

void AboutTeamController::SetData(const SocialDataManager::Team& team, const std::vector<MemberData>& memberDatas)
{
    SetUITeam(team);
    members->Show(memberDatas, team);
}

// The team must not be empty, as it is read at once. Leaving is offered in the player's own team,
// editing only if he leads it too.
void AboutTeamController::SetUITeam(const SocialDataManager::Team& team)
{
    teamData = team;
    about->Show(*team);
    btnJoin->Object()->Active(TeamJoining::IsPossible());
    btnLeave->Object()->Active(team->IsMine());
    btnEdit->Object()->Active(team->IsMine() && team->IsLedByMe());
}

void AboutTeamController::JoinTeam()
{
    AudioManager::PlaySoundClickBtn();
    TeamJoining::Ask(teamData->id);
}

void AboutTeamController::ShowInfoPoint()
{
    AudioManager::PlaySoundClickBtn();
    UIController::ShowBubbleReward({.direction = BR_DIRECTION_TYPE::TOP,
                                    .parent = Object(),
                                    .posSpawn = btnInfoPoint->Object()->Position() - Vec2{0, 0.3f},
                                    .text = I18nManager::GetTextI18n("Social/Content_teampoint"),
                                    .size = {400, 140},
                                    .opener = btnInfoPoint});
}

void AboutTeamController::EventKickTeam(EventName, const EventData&)
{
    // The event's data is not used; the server's answer renews the whole view. An answer without a
    // team leaves the view as it is, and one without members shows an empty list.
    const auto show = [this](const APITeamGetInfoResult& result)
    {
        if (result.teamDatas)
            SetData(result.teamDatas, result.memberDatas.value_or(std::vector<MemberData>()));
    };
    TeamServer::Ask<APITeamGetInfoResult>("APITeamGetInfo", APITeamGetInfo(teamData->id), Bound(this, show));
}
