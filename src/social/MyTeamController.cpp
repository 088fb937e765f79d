/*
 * Shows the player's team with its members and keeps both in step with kicks. SetData fills the
 * header and the list, SetUITeam the header alone. While enabled it listens for KickMember,
 * removes that member from the list shared through SocialDataManager, redraws from there and asks
 * SocialManager for fresh data.
 */
#include "social/MyTeamController.h"

#include "foundation/AudioManager.h"
#include "popups/UIController.h"
#include "social/InfoMyTeam.h"
#include "social/SocialManager.h"

void MyTeamController::OnCreate()
{
    btnMenu->AddListener([this] { ShowTeamDetails(); });
}

void MyTeamController::OnEnable()
{
    Instance = Ref<MyTeamController>(this);
    EventDispatcher::Instance.AddListener(EventName::KickMember, {this, &MyTeamController::EventKickTeam});
}

void MyTeamController::OnDisable()
{
    Instance = {};
    EventDispatcher::Instance.RemoveListener(EventName::KickMember, {this, &MyTeamController::EventKickTeam});
}

void MyTeamController::SetData(const SocialDataManager::Team& team, const std::vector<MemberData>& memberDatas)
{
    SetUITeam(team);
    members->Show(memberDatas, team);
}

void MyTeamController::SetUITeam(const SocialDataManager::Team& team)
{
    teamData = team;
    // Needs a team: a null one can't be dereferenced.
    about->Show(*team);
}

void MyTeamController::ShowTeamDetails()
{
    AudioManager::PlaySoundClickBtn();
    if (teamData)
        UIController::InitInfoMyTeam([team = teamData](Ref<InfoMyTeam> popup) { popup->SetUITeam(team); });
}

// He goes at once; then the server tells what else is new.
void MyTeamController::EventKickTeam(EventName, const EventData& data)
{
    const auto known = SocialDataManager::Instance;
    // The event has to carry the member's id as an int; with another type in data std::get would
    // throw.
    std::erase_if(known->memberDatas, [&](const MemberData& member) { return member.id == std::get<int>(data); });
    SetData(known->teamData(), known->memberDatas);
    SocialManager::instance->GetDataTeam();
}
