#pragma once

#include "events/EventBoard.h"
#include "server/APIBase.h"
#include "server/APIResultBase.h"
#include "storage/Records.h"

// An Emergency Rush as the server announces it.
struct EventEndlessLevelConfig
{
    int id = 0;
    int id_event = 0;       // the hospital that it is played in
    int claim_event_id = 0; // the one whose rewards still wait when none runs
    std::string time_from, time_to;
};
FIELDS(EventEndlessLevelConfig, id, id_event, claim_event_id, time_from, time_to)

// Runs for the server: all new ones together, and the best there ever was.
struct ScroreEventEmergencyRushInfo
{
    int event_id = 0, score = 0, best = 0;
};
FIELDS(ScroreEventEmergencyRushInfo, event_id, score, best)

struct ClaimRewardEmergencyRush
{
    int id = 0, check_claim = 0;
};
FIELDS(ClaimRewardEmergencyRush, id, check_claim)

struct APIEmergencyRushGetCurrent final : APIBase
{
    APIEmergencyRushGetCurrent() : APIBase("event_rush_get_current", Sender::Id) {}
};

struct APIEmergencyRushGetCurrentResult final : APIResultBase
{
    std::vector<EventEndlessLevelConfig> events; // of which the first counts

    void ReadData() override { ReadRows(events); }
};

struct APIUserJoinEmergencyRush final : APIBase
{
    explicit APIUserJoinEmergencyRush(int event) : APIBase("user_join_event_rush", Sender::Id)
    {
        AddField("event_id", event);
    }
};

// `confirmed` as with the race.
struct APIPushScoreEmergencyRush final : APIBase
{
    APIPushScoreEmergencyRush(const ScroreEventEmergencyRushInfo& score, int confirmed)
        : APIBase("event_rush_add_multi", Sender::Id)
    {
        AddField("list_score", ToText(score));
        AddField("confirmed", confirmed);
    }
};

struct APIGetLeaderBoardTotalEmergencyRush final : APIBase
{
    explicit APIGetLeaderBoardTotalEmergencyRush(int event) : APIBase("event_rush_get_leaderboard", Sender::Id)
    {
        AddField("event_id", event);
    }
};

struct APIGetLeaderBoardBestEmergencyRush final : APIBase
{
    explicit APIGetLeaderBoardBestEmergencyRush(int event) : APIBase("event_rush_get_best_score", Sender::Id)
    {
        AddField("event_id", event);
    }
};

struct APIClaimRewardEmergencyRush final : APIBase
{
    explicit APIClaimRewardEmergencyRush(int event) : APIBase("event_rush_claiming_reward", Sender::Id)
    {
        AddField("list_score", ToText(ClaimRewardEmergencyRush{.id = event}));
    }
};
