#include "social/TeamJoining.h"

#include "data/DataManager.h"
#include "data/DataSocial.h"
#include "popups/WARNING_TYPE.h"
#include "services/ByteBrewTracking.h"
#include "social/AboutTeamController.h"
#include "social/FindTeamController.h"
#include "social/SocialDataManager.h"
#include "social/SocialManager.h"
#include "social/TeamRequests.h"
#include "social/TeamServer.h"

namespace
{
void CheckMembership(bool isLoaded)
{
    TeamServer::Uncover();
    if (!isLoaded)
        return TeamServer::Say(WARNING_TYPE::SERVER_ERROR);
    if (!SocialDataManager::Instance->IsJoinTeam())
        return TeamServer::Say(WARNING_TYPE::Member_Notice); // it may also want to ask its leader first
    if (AboutTeamController::Instance)
        AboutTeamController::Instance->OnHide(true);
    if (FindTeamController::instance)
        FindTeamController::instance->OnHide(true);
}
}

bool TeamJoining::IsPossible()
{
    return SocialManager::CanShowButton() && DataManager::m_DataSocial().TeamID() == 0;
}

void TeamJoining::Ask(int team)
{
    // Who is in already, since an answer was lost, is refused. The hub hears of a new team by itself.
    const auto answered = [](const APIResultBase&)
    {
        TeamServer::Cover();
        SocialDataManager::Instance->LoadTeamDatas(CheckMembership);
    };
    TeamServer::Ask("APITeamJoin", APITeamJoin(team), answered, answered);
}
