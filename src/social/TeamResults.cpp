#include "social/TeamResults.h"

#include "core/Log.h"
#include "storage/Records.h"

#include <nlohmann/json.hpp>

namespace
{
constexpr std::string_view kNothing = "{}";

bool Try(const auto& read)
{
    try
    {
        read();
        return true;
    }
    catch (const BadValue& error)
    {
        Log::Warning("an answer about a team can't be read: " + std::string(error.what()));
        return false;
    }
}

template <class T>
bool TryRead(const std::string& text, T& value)
{
    return Try([&] { value = FromText<T>(text, Reading::Lenient); });
}
}

bool APITeamInfoResult::ReadTeam()
{
    std::string text;
    Read("team_info", text);
    TeamData team;
    if (!text.empty() && !TryRead(text, team))
        return false;
    if (!text.empty())
        teamDatas = std::make_shared<TeamData>(std::move(team));
    return true;
}

bool APITeamInfoResult::ReadMembers()
{
    std::string text;
    Read("mem", text);
    if (text.empty() || text == kNothing)
        return true;
    Json rows;
    if (!Try([&] { rows = ParseJson(text); }) || !rows.is_array())
        return false;
    memberDatas.emplace();
    for (const Json& row : rows) // a strange profile is read up to its fault: so its player can still be removed
        Try([&] { FromJson(row, memberDatas->emplace_back(), Reading::Lenient); });
    return true;
}

// A team whose members can't be read isn't shown at all…
void APITeamGetInfoResult::ReadData()
{
    if (!ReadMembers())
        return;
    ReadTeam();
    if (teamDatas && teamDatas->id == 0)
        teamDatas.reset();
}

// … but the player's own one counts without them.
void APITeamMeResult::ReadData()
{
    if (ReadTeam())
        ReadMembers();
}

void APIPlayersTopGlobalResult::ReadData()
{
    ReadRows(memDatas);
    std::ranges::stable_sort(memDatas, std::ranges::greater(), &MemberData::TotalPoint);
}

void APIGetRankTeamResult::ReadData()
{
    if (TeamData team; TryRead(data, team))
        datas = std::move(team);
}

void APIGetAchievementDataResult::ReadData()
{
    if (OrderedMap<int, ReachedAchievement> read; TryRead(data, read))
        AchievementData = std::move(read);
}
