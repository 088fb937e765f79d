#include "social/SocialDataManager.h"

#include "core/Callbacks.h"
#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "data/DataSocial.h"
#include "foundation/EventManager.h"
#include "server/APIServerManager.h"
#include "services/MyFirebase.h"
#include "social/TeamRequests.h"
#include "social/TeamResults.h"

using namespace DataKey::CommonKey;

namespace
{
// What didn't change isn't uploaded.
template <class Value, class New>
void Keep(const Value& saved, const New& value)
{
    if (saved() != value)
        saved(value);
}
}

void SocialDataManager::OnEnable()
{
    EventManager::onAfterLoginEvent += {this, &SocialDataManager::OnAfterLogin};
    EventManager::onAfterChooseDataEvent += {this, &SocialDataManager::Reload};
    EventManager::onAcceptOrRejectEvent += {this, &SocialDataManager::OnAcceptOrReject};
    EventManager::onTeamEditEvent += {this, &SocialDataManager::OnTeamEdit};
    EventManager::onUserChangeProfile += {this, &SocialDataManager::ReloadMyProfileData};
    EventManager::onLogoutEvent += {this, &SocialDataManager::OnLogout};
}

void SocialDataManager::OnDisable()
{
    EventManager::onAfterLoginEvent -= {this, &SocialDataManager::OnAfterLogin};
    EventManager::onAfterChooseDataEvent -= {this, &SocialDataManager::Reload};
    EventManager::onAcceptOrRejectEvent -= {this, &SocialDataManager::OnAcceptOrReject};
    EventManager::onTeamEditEvent -= {this, &SocialDataManager::OnTeamEdit};
    EventManager::onUserChangeProfile -= {this, &SocialDataManager::ReloadMyProfileData};
    EventManager::onLogoutEvent -= {this, &SocialDataManager::OnLogout};
}

void SocialDataManager::teamData(Team team)
{
    prevTeamData = std::exchange(m_teamData, std::move(team));
    if (IsJoinTeam())
        MyFirebase::SetUserProperty("TEAM_ID", std::to_string(m_teamData->id));
}

void SocialDataManager::Take(const Team& team, Members members)
{
    teamData(team);
    memberDatas = std::move(members);
    for (const MemberData& member : memberDatas)
        dictMemberDatas[member.id] = member;
    const bool isMember = IsJoinTeam();
    if (isMember)
        dictTeamDatas[team->id] = *team;
    DataLoginUtils::SyncTeamId(isMember ? team->id : 0);
    DataSocial& saved = DataManager::m_DataSocial();
    Keep(saved.TeamID, isMember ? team->id : 0);
    Keep(saved.LogoTeamID, isMember ? team->avatar_id : 0);
    Keep(saved.teamName, isMember ? team->name : std::string());
}

void SocialDataManager::LoadTeamDatas(std::function<void(bool isLoaded)> callback, bool raise)
{
    const auto answered = [this, callback, raise](const APITeamMeResult& result)
    {
        if (result.IsSucessRequest() && result.teamDatas)
            Take(result.teamDatas, result.memberDatas.value_or(Members()));
        else
            ResetData();
        fetchDataSucess = true;
        if (raise && IsJoinTeam())
            EventManager::RaiseTeamDataEvent(prevTeamData, m_teamData);
        else if (raise)
            EventManager::RaiseTeamDataEvent({}, {});
        if (callback)
            callback(true);
    };
    const auto failed = [callback](int, const std::string&)
    {
        if (callback)
            callback(false);
    };
    APIServerManager::SendPostAPI<APITeamMeResult>(APITeamMe(), Bound(this, answered), failed);
}

void SocialDataManager::GetTeamData(int id, const std::function<void(const TeamData&)>& found)
{
    if (const auto team = dictTeamDatas.find(id); team != dictTeamDatas.end())
        found(team->second);
}

void SocialDataManager::GetUserData(int id, const std::function<void(const MemberData&)>& found)
{
    if (const auto member = dictMemberDatas.find(id); member != dictMemberDatas.end())
        found(member->second);
}

void SocialDataManager::OnAfterLogin(bool isLoggedIn, bool)
{
    if (!isLoggedIn)
        return;
    LoadTeamDatas();
    ReloadMyProfileData();
}

void SocialDataManager::OnTeamEdit()
{
    if (m_teamData && m_teamData->IsLedByMe()) // who has changed it himself
        return;
    const auto loaded = [this, wasMember = IsJoinTeam()](bool isLoaded)
    {
        if (isLoaded && wasMember && !IsJoinTeam()) // the change was that the player had to go
            EventManager::RaiseTeamDataEvent({}, {});
    };
    LoadTeamDatas(Bound(this, loaded), false);
}

void SocialDataManager::OnLogout()
{
    dictTeamDatas.clear();
    dictMemberDatas.clear();
    m_teamData.reset(); // the next player has none yet
    prevTeamData.reset();
    memberDatas.clear();
}

void SocialDataManager::ReloadMyProfileData()
{
    DataCommon& common = DataManager::GetDataModel().common;
    const auto refresh = [&](MemberData& me)
    {
        me.name = DataLoginUtils::SyncFullName();
        me.avatar_url = DataManager::m_DataSocial().fbAvatarUrl();
        me.avatar_id = common.GetInt(PlayerAvatarID, 1);
        me.avatar_frame = common.GetInt(PlayerFrameID, 1);
    };
    if (const auto me = dictMemberDatas.find(DataLoginUtils::SyncUserId()); me != dictMemberDatas.end())
        refresh(me->second);
    if (const auto me = std::ranges::find_if(memberDatas, &MemberData::IsMe); me != memberDatas.end())
        refresh(*me);
}
