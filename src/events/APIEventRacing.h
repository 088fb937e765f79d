#pragma once

#include "events/EventBoard.h"
#include "server/APIBase.h"
#include "server/APIResultBase.h"
#include "storage/Records.h"

// A race as the server announces it.
struct EventRacingConfig
{
    int id = 0;
    int id_event = 0; // what counts in it, see RaceScore
    std::string time_show_from, time_from, time_to, time_show_to;
};
FIELDS(EventRacingConfig, id, id_event, time_show_from, time_from, time_to, time_show_to)

// Points for the server.
struct ScroreEventInfo
{
    int event_id = 0, score = 0;
};
FIELDS(ScroreEventInfo, event_id, score)

// Where the player was in the end.
struct ItemRanking
{
    int rank = 0, id_event = 0;
};
FIELDS(ItemRanking, rank, id_event)

struct APIEventRacingGetCurrent final : APIBase
{
    APIEventRacingGetCurrent() : APIBase("event_racing_get_current", Sender::Id) {}
};

struct APIEventRacingGetCurrentResult final : APIResultBase
{
    std::vector<EventRacingConfig> events; // of which the first counts

    void ReadData() override { ReadRows(events); }
};

struct APIUserJoinEventRacing final : APIBase
{
    explicit APIUserJoinEventRacing(int race) : APIBase("user_join_event_racing", Sender::Id)
    {
        AddField("event_id", race);
    }
};

// `confirmed` is the score that the server has said yes to. It tells a repeated push, whose answer was lost, from one
// with new points.
struct APIPushScoreEventRacing final : APIBase
{
    APIPushScoreEventRacing(const ScroreEventInfo& score, int confirmed) : APIBase("event_racing_add_multi", Sender::Id)
    {
        AddField("list_score", ToText(score));
        AddField("confirmed", confirmed);
    }
};

struct APIGetLeaderBoardCurrent final : APIBase
{
    explicit APIGetLeaderBoardCurrent(int race) : APIBase("event_racing_get_leaderboard", Sender::Id)
    {
        AddField("event_id", race);
    }
};

struct APIGetLeaderBoardFinal final : APIBase
{
    explicit APIGetLeaderBoardFinal(int race) : APIBase("event_racing_get_leaderboard_final", Sender::Id)
    {
        AddField("event_id", race);
    }
};

struct APIClaimRankRewardEventRacing final : APIBase
{
    explicit APIClaimRankRewardEventRacing(int race) : APIBase("event_racing_claiming_reward", Sender::Id)
    {
        AddField("event_id", race);
    }
};

struct APIClaimRankRewardEventRacingResult final : APIResultBase
{
    std::vector<ItemRanking> ranking; // of which the first counts

    void ReadData() override { ReadRows(ranking); }
};
