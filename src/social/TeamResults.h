#pragma once

#include "core/OrderedMap.h"
#include "server/APIResultBase.h"
#include "social/MemberData.h"
#include "social/TeamData.h"

#include <memory>
#include <optional>

// What the game server answers about teams and players. What can't be read stays empty.

// A team and its members, each a text of JSON within the answer.
struct APITeamInfoResult : APIResultBase
{
    std::shared_ptr<TeamData> teamDatas;
    std::optional<std::vector<MemberData>> memberDatas;

protected:
    bool ReadTeam();
    bool ReadMembers();
};

struct APITeamGetInfoResult final : APITeamInfoResult
{
    void ReadData() override;
};

struct APITeamMeResult final : APITeamInfoResult
{
    void ReadData() override;
};

struct APITeamListResult final : APIResultBase
{
    std::vector<TeamData> teamDatas;

    void ReadData() override { ReadRows(teamDatas); }
};

struct APIPlayersTopCountryResult final : APIResultBase
{
    std::vector<MemberData> memDatas;

    void ReadData() override { ReadRows(memDatas); }
};

struct APIPlayersTopGlobalResult final : APIResultBase
{
    std::vector<MemberData> memDatas; // the best first

    void ReadData() override;
};

struct APIGetRankTeamResult final : APIResultBase
{
    TeamData datas;

    void ReadData() override;
};

// How far a player has come in an achievement.
struct ReachedAchievement
{
    int ID = 0;
    int Level = 0;
};
FIELDS(ReachedAchievement, ID, Level)

struct APIGetAchievementDataResult final : APIResultBase
{
    OrderedMap<int, ReachedAchievement> AchievementData; // by its id

    void ReadData() override;
};
