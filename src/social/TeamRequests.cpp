#include "social/TeamRequests.h"

#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "data/DataSocial.h"
#include "social/PlayerCountry.h"

namespace
{
constexpr int kConfirmed = 1;

int OwnTeam()
{
    return DataManager::m_DataSocial().TeamID();
}

void AddTeam(APIBase& form, const TeamData& team)
{
    form.AddField("team_name", team.name);
    form.AddField("team_avatar_id", team.avatar_id);
    form.AddField("team_avatar_url", "");
    form.AddField("team_type", team.type);
    form.AddField("team_description", team.description);
    form.AddField("require_star", team.require_star);
}

void AddApplicant(APIBase& form, int applicant)
{
    form.AddField("user_id_request", applicant);
    form.AddField("team_id", DataLoginUtils::SyncTeamId());
}
}

APICreateTeam::APICreateTeam(const TeamData& team) : APIBase("team_create", Sender::Player)
{
    AddTeam(*this, team);
    AddField("country", PlayerCountry());
}

APITeamEdit::APITeamEdit(const TeamData& team) : APIBase("team_edit", Sender::Player)
{
    AddTeam(*this, team);
    AddField("team_id", team.id);
    AddField("idArea", team.idArea);
}

APITeamJoin::APITeamJoin(int team) : APIBase("team_join", Sender::Player)
{
    AddField("team_id", team);
    AddField("confirmed", kConfirmed);
}

APITeamLeave::APITeamLeave() : APIBase("team_leave", Sender::Player)
{
    AddField("team_id", OwnTeam());
    AddField("confirmed", kConfirmed);
}

APITeamKick::APITeamKick(int member) : APIBase("team_leave")
{
    AddField("username", DataLoginUtils::GetUserName());
    AddField("login_type", static_cast<int>(DataLoginUtils::SyncLoginType()));
    AddField("team_id", OwnTeam());
    AddField("confirmed", kConfirmed);
    AddField("user_id", member);
}

APIChangeLeaderTeam::APIChangeLeaderTeam(int newLeader) : APIBase("team_change_leader")
{
    AddField("team_id", OwnTeam());
    AddField("old_owner_id", DataLoginUtils::SyncUserId());
    AddField("new_owner_id", newLeader);
}

APITeamSearch::APITeamSearch(const std::string& name) : APIBase("team_search", Sender::Player)
{
    AddField("name", name);
    AddField("page", 0);
}

APITeamTopCountry::APITeamTopCountry() : APIBase("team_top_country", Sender::Player)
{
    AddField("country", PlayerCountry());
    AddField("page", 0);
}

APIPlayersTopCountry::APIPlayersTopCountry() : APIBase("user_top_country", Sender::Player)
{
    AddField("country", PlayerCountry());
    AddField("page", 0);
}

APIGetRankTeam::APIGetRankTeam() : APIBase("User_get_rank_team")
{
    AddField("user_id", DataLoginUtils::SyncUserId());
    AddField("country", PlayerCountry());
}

APIGetAchievementData::APIGetAchievementData(int player) : APIBase("team_get_achievement_by_user")
{
    AddField("user_id", player);
}

APITeamRequestAccept::APITeamRequestAccept(int applicant) : APIBase("team_request_accept", Sender::Player)
{
    AddApplicant(*this, applicant);
}

APITeamRequestReject::APITeamRequestReject(int applicant) : APIBase("team_request_reject", Sender::Player)
{
    AddApplicant(*this, applicant);
}
