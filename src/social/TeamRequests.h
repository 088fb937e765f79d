#pragma once

#include "server/APIBase.h"
#include "social/TeamData.h"

// What can be asked of the game server about teams and players. Each names its own fields in the order of its form.

struct APICreateTeam final : APIBase
{
    explicit APICreateTeam(const TeamData& team);
};
struct APITeamEdit final : APIBase
{
    explicit APITeamEdit(const TeamData& team);
};
struct APITeamGetInfo final : APIBase
{
    explicit APITeamGetInfo(int team) : APIBase("team_get_info", Sender::Player) { AddField("team_id", team); }
};
struct APITeamMe final : APIBase
{
    APITeamMe() : APIBase("team_me", Sender::Player) {}
};
struct APITeamJoin final : APIBase
{
    explicit APITeamJoin(int team);
};
struct APITeamLeave final : APIBase
{
    APITeamLeave();
};
// The form has the id of the member who has to go; the server knows the leader by his device.
struct APITeamKick final : APIBase
{
    explicit APITeamKick(int member);
};
struct APIChangeLeaderTeam final : APIBase
{
    explicit APIChangeLeaderTeam(int newLeader);
};
struct APITeamOfferJoin final : APIBase
{
    APITeamOfferJoin() : APIBase("team_offer_join", Sender::Player) {}
};
struct APITeamSearch final : APIBase
{
    explicit APITeamSearch(const std::string& name);
};
struct APITeamTopGlobal final : APIBase
{
    APITeamTopGlobal() : APIBase("team_top_global", Sender::Player) { AddField("page", 0); }
};
struct APITeamTopCountry final : APIBase
{
    APITeamTopCountry();
};
struct APIPlayersTopGlobal final : APIBase
{
    APIPlayersTopGlobal() : APIBase("user_top_global", Sender::Player) {}
};
struct APIPlayersTopCountry final : APIBase
{
    APIPlayersTopCountry();
};
struct APIGetRankTeam final : APIBase
{
    APIGetRankTeam();
};
struct APIGetAchievementData final : APIBase
{
    explicit APIGetAchievementData(int player);
};
struct APITeamRequestAccept final : APIBase
{
    explicit APITeamRequestAccept(int applicant);
};
struct APITeamRequestReject final : APIBase
{
    explicit APITeamRequestReject(int applicant);
};
