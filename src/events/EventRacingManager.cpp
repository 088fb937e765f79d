/*
 * Keeps the state of the race on the device and talks to the server about it. GetData leads to
 * Accept, which stores the schedule that all time checks read. Points gather in score, PushScore
 * moves them into the saved record and SendScore uploads them. The boards fill
 * ListItemLeaderBoard, and the final one has to be there before CheckReward may show a chest.
 * Answers can arrive after the race or the player has changed, so the requests about a race
 * remember which one they were sent for.
 */
#include "events/EventRacingManager.h"

#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "events/EventKeys.h"
#include "events/EventRequest.h"
#include "events/EventSchedule.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/StoredTime.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "map/MapButtonController.h"
#include "map/MapController.h"
#include "popups/WARNING_TYPE.h"
#include "store/IAPRewardController.h"

namespace
{
namespace Keys = DataKey::DataEventRacingKey;

DataEventRacing& Module()
{
    return DataManager::GetDataModel().eventRacing;
}

const TableEventRacingReward& Rewards()
{
    return GameConfigManager::Instance->tableEventRacingReward;
}

// Kinds count from 1, so kind 1 is the first row of the table. Anything outside the table gives
// null, which Accept takes as an unknown race.
const EventRacingGoalData* FindGoal(int kind)
{
    const auto& goals = GameConfigManager::Instance->tableEventRacingGoal.datas;
    return kind >= 1 && kind <= static_cast<int>(goals.size()) ? &goals[static_cast<std::size_t>(kind - 1)] : nullptr;
}

void ReportRace(const char* type, ByteBrewTracking::Parameters more = {})
{
    more["IDEvent"] = std::to_string(EventRacingManager::ID());
    more["Type"] = type;
    ByteBrewTracking::TrackEventRacing(std::move(more));
}

void Tell(const EventRacingManager::Done& done, std::optional<WARNING_TYPE> problem = {})
{
    if (done)
        done(problem);
}

void CheckMapButton()
{
    MapButtonController::CheckButton("btnEventRacing");
}
}

// Looks the record up by the stored ID, so storing another ID switches to another record, and the
// former one isn't touched.
ModelEventRacingData EventRacingManager::Current()
{
    return Module().GetEventRacingData(ID());
}

void EventRacingManager::Save(const ModelEventRacingData& record)
{
    Module().SaveEventRacingState(record);
}

// --- which race there is

int EventRacingManager::ID()
{
    return Module().GetInt(Keys::ID);
}

int EventRacingManager::IDEvent()
{
    return Module().GetInt(Keys::IDEvent);
}

std::string EventRacingManager::TimeShowFrom()
{
    return Module().GetString(Keys::ERTimeShowFrom);
}

std::string EventRacingManager::TimeStart()
{
    return Module().GetString(Keys::ERTimeStart);
}

std::string EventRacingManager::TimeEnd()
{
    return Module().GetString(Keys::ERTimeEnd);
}

std::string EventRacingManager::TimeShowTo()
{
    return Module().GetString(Keys::ERTimeShowTo);
}

int EventRacingManager::CountTime(std::string_view time)
{
    // A time that yields no value becomes -1.
    return StoredTime::SecondsLeft(time).value_or(-1);
}

bool EventRacingManager::CheckTimeToTime(std::string_view start, std::string_view end)
{
    const int level = GameConfigManager::Instance->tableLevelUnlockFeature.Level_unlock_EventRace;
    // All the windows built on this need the server switched on and the feature unlocked, besides
    // the right time.
    return APIServerManager::IsOn() && GameUtils::CheckUnlockFeature(level) && StoredTime::IsBetween(start, end);
}

bool EventRacingManager::CheckNonePoint()
{
    return CheckTimeToTime(TimeShowFrom(), TimeStart());
}

bool EventRacingManager::CanPlayEvent()
{
    return CheckTimeToTime(TimeStart(), TimeEnd());
}

bool EventRacingManager::CanShowEventPopup()
{
    return CheckTimeToTime(TimeShowFrom(), TimeEnd());
}

bool EventRacingManager::CanShowButton()
{
    return GameSetting::Open_event_Racing != 0 && CheckTimeToTime(TimeShowFrom(), TimeShowTo());
}

bool EventRacingManager::CanClaimGift()
{
    const int level = GameConfigManager::Instance->tableLevelUnlockFeature.Level_unlock_EventRace;
    // Unlike the windows above, this asks neither for the server nor for an end of the results, so
    // it stays true after TimeShowTo.
    return GameUtils::CheckUnlockFeature(level) && StoredTime::HasPassed(TimeEnd());
}

bool EventRacingManager::NeedsData()
{
    // Once the results are no longer shown the stored race is used up, and the server is asked
    // again even if it had answered before.
    return !isLoadEventDone || StoredTime::HasPassed(TimeShowTo());
}

void EventRacingManager::GetData()
{
    const auto answered = [](const APIEventRacingGetCurrentResult& result)
    {
        if (!result.events.empty())
            Accept(result.events.front());
    };
    APIServerManager::SendPostAPI<APIEventRacingGetCurrentResult>(APIEventRacingGetCurrent(), answered);
    // Doesn't wait for the answer: it goes by the schedule that is stored at this moment.
    if (CanShowButton())
        ReportRace("OpenGameWhenEvennOpen");
}

void EventRacingManager::Accept(const EventRacingConfig& race)
{
    // A race is taken if its kind is known to RaceScore, has a goal in the table and its
    // announcement has begun. Otherwise the stored race stays untouched.
    const bool isKnown = race.id_event <= static_cast<int>(RaceScore::BedMade) && FindGoal(race.id_event);
    if (!isKnown || !StoredTime::HasPassed(race.time_show_from))
        return;
    // Remembers the player of the last accepted race. At first it is 0, so that going from 0 to 7
    // resets nothing. Going from 7 to 9 later does, even when the race is the same.
    static int player = 0;
    const int before = std::exchange(player, DataLoginUtils::SyncUserId());
    // Compares with the stored ID, so it has to come before Keep overwrites that below.
    if (race.id != ID() || (before != 0 && before != player))
        StartAnew();
    EventSchedule::Keep(Module(), Keys::ERTimeEnd, race.time_to);
    EventSchedule::Keep(Module(), Keys::ERTimeStart, race.time_from);
    EventSchedule::Keep(Module(), Keys::ERTimeShowFrom, race.time_show_from);
    EventSchedule::Keep(Module(), Keys::ERTimeShowTo, race.time_show_to);
    EventSchedule::Keep(Module(), Keys::ID, race.id);
    EventSchedule::Keep(Module(), Keys::IDEvent, race.id_event);
    isLoadEventDone = true;
    CheckMapButton();
}

// What is in memory belongs to one race; its record stays.
void EventRacingManager::StartAnew()
{
    score = 0;
    ListItemLeaderBoard.clear();
    // If GetRankFinal stayed true, the final board of the next race would not be requested.
    GetRankFinal = hasNoChest = false;
    _itemRanking.reset();
    MapController::ShowEventPopup = 0;
}

void EventRacingManager::JoinGroup(Done done)
{
    if (!GameUtils::CheckHasInternet())
        return Tell(done, WARNING_TYPE::NO_INTERNET);
    const auto answered = [race = ID(), player = DataLoginUtils::SyncUserId(), done](const APIResultBase& result)
    {
        // A success counts just for the race and the player it was asked for. After a change of
        // either the caller hears of an error, and the new record isn't marked as joined.
        const bool joined = result.IsSucessRequest() && race == ID() && player == DataLoginUtils::SyncUserId();
        // A repeated join leaves the record and the statistics alone.
        if (joined && JoinEvent() != 1)
        {
            JoinEvent(1);
            ReportRace("Join Event");
        }
        Tell(done, joined ? std::nullopt : std::optional(WARNING_TYPE::SERVER_ERROR_EVENTRACING));
        return joined;
    };
    EventRequest::Send("APIJoinGroupEventRacing", APIUserJoinEventRacing(ID()), answered,
                       [done] { Tell(done, WARNING_TYPE::SERVER_ERROR_EVENTRACING); });
}

void EventRacingManager::JoinAgain()
{
    if (JoinEvent() != 1)
        return;
    JoinEvent(0); // where it fails, the map's button invites him
    // The server has no points of the new player yet, so the whole score is due again: 118 points
    // with 0 waiting become 118 waiting. This has to be set before joining, because the callback
    // sends what is waiting.
    ERScoreNeedPush(ScoreERCurrent());
    const auto joined = [](std::optional<WARNING_TYPE> problem)
    {
        if (!problem)
            SendScore();
    };
    if (CanShowEventPopup())
        JoinGroup(joined);
    CheckMapButton();
}

// --- points

void EventRacingManager::AddScore(RaceScore kind, int points)
{
    // Points of another kind, or of a player who hasn't joined, are dropped. The rest stays in
    // memory until PushScore, so a level that isn't won adds nothing to the record.
    if (static_cast<int>(kind) != IDEvent() || JoinEvent() != 1)
        return;
    score += points;
    EventDispatcher::Instance.Dispatch(EventName::UpdateUIScoreEventRacing);
}

void EventRacingManager::CountServed(int item)
{
    if (item == 1 || item == 3 || item == 6 || item == 16)
        AddScore(RaceScore::MedicineServed, 1);
}

void EventRacingManager::PushScore()
{
    const int won = std::exchange(score, 0); // also before the race begins: that level doesn't count
    if (!CanPlayEvent())
        return;
    if (won > 0)
    {
        // Total and waiting points change in one save, so they can't drift apart. Winning 5 turns
        // 100 and 3 into 105 and 8.
        ModelEventRacingData record = Current();
        record.Score += won;
        record.ScoreNeedPush += won;
        Save(record);
    }
    // Called even when the level brought nothing, as points from a failed upload may still be
    // waiting.
    SendScore();
}

// What comes in meanwhile waits for the answer: only so is it clear what the server has counted.
void EventRacingManager::SendScore()
{
    // The exchange stands last on purpose: it sets isPushing only when everything before it holds.
    // If it came earlier, a missing connection would leave the flag set and block all later
    // uploads.
    if (!CanPlayEvent() || ERScoreNeedPush() <= 0 || !GameUtils::CheckHasInternet() || std::exchange(isPushing, true))
        return;
    // Fixes the amount now, because ScoreNeedPush may grow before the answer.
    const ScroreEventInfo sent{ID(), ERScoreNeedPush()};
    const auto answered = [sent, player = DataLoginUtils::SyncUserId()](const APIResultBase& result)
    {
        isPushing = false;
        if (!result.IsSucessRequest())
            return false;
        if (player == DataLoginUtils::SyncUserId())
        {
            // Reads the record of the race that was sent, which need not be the current one. It
            // subtracts instead of clearing: with 10 sent and 4 won meanwhile, 14 - 10 leaves 4
            // waiting.
            ModelEventRacingData record = Module().GetEventRacingData(sent.event_id);
            record.ScoreNeedPush = std::max(0, record.ScoreNeedPush - sent.score);
            Save(record);
        }
        // Sends what came in meanwhile and stops by itself once nothing is waiting. isPushing has
        // to be false by now. After a refusal there is no such repeat, so the points wait for the
        // next call.
        SendScore();
        return true;
    };
    // The second number is the total without the points being sent: 118 with 18 waiting gives 100.
    EventRequest::Send("APIPushScoreEventRacing", APIPushScoreEventRacing(sent, ScoreERCurrent() - sent.score),
                       answered, [] { isPushing = false; });
}

// --- the board

void EventRacingManager::TakeBoard(const EventBoard::Rows& rows)
{
    ListItemLeaderBoard = rows;
    CheckMapButton();
}

void EventRacingManager::GetLeaderBoard(Done done)
{
    // Without an answer the last board is shown with the player's present score. The problem is
    // told just when there is no board at all to show.
    const auto fallBack = [done](WARNING_TYPE problem)
    {
        EventBoard::SetOwnScore(ListItemLeaderBoard, ScoreERCurrent());
        CheckMapButton();
        Tell(done, ListItemLeaderBoard.empty() ? std::optional(problem) : std::nullopt);
    };
    if (!GameUtils::CheckHasInternet())
        return fallBack(WARNING_TYPE::NO_INTERNET);
    const auto answered = [race = ID(), done](const APIGetLeaderBoardResult& result)
    {
        // An empty answer, or one for a former race, leaves the board as it is and is still told
        // as no problem.
        if (race == ID() && !result.ListItemLeaderboards.empty())
        {
            EventBoard::Rows rows = result.ListItemLeaderboards;
            // Positions count from 1, and without one the known score is taken as 0.
            const int rank = EventBoard::Rank(rows);
            const int known = rank > 0 ? rows[static_cast<std::size_t>(rank - 1)].score : 0;
            // Part of it may still be on its way, and another device of the player may have brought more.
            EventBoard::SetOwnScore(rows, std::max(known, ScoreERCurrent()));
            TakeBoard(rows);
            JoinEventLeaderBoard(1);
        }
        Tell(done);
        return true;
    };
    EventRequest::Send<APIGetLeaderBoardResult>("APIGetLeaderBoardEventRacing", APIGetLeaderBoardCurrent(ID()),
                                                answered,
                                                [fallBack] { fallBack(WARNING_TYPE::SERVER_ERROR_EVENTRACING); });
}

void EventRacingManager::GetLeaderBoardFinal(Done done)
{
    // Already loaded or not yet over: there is nothing to ask, and the caller goes on without a
    // problem.
    if (GetRankFinal || !CanClaimGift())
        return Tell(done);
    const auto answered = [race = ID(), done](const APIGetLeaderBoardResult& result)
    {
        // An empty or outdated answer isn't reported as connected. It also leaves GetRankFinal
        // false, so that a later call asks again.
        const bool isHere = race == ID() && !result.ListItemLeaderboards.empty();
        if (isHere)
        {
            GetRankFinal = true;
            // A position outside the table has no rewards, so it also counts as having no chest.
            hasNoChest = RankRewards(EventBoard::Rank(result.ListItemLeaderboards)).empty();
            TakeBoard(result.ListItemLeaderboards);
        }
        Tell(done);
        return isHere;
    };
    EventRequest::Send<APIGetLeaderBoardResult>("APIGetLeaderBoardFinalEventRacing", APIGetLeaderBoardFinal(ID()),
                                                answered,
                                                [done] { Tell(done, WARNING_TYPE::SERVER_ERROR_EVENTRACING); });
}

// --- the chest for the final position

bool EventRacingManager::MayClaimRank()
{
    return ID() != 0 && CanClaimGift() && ClaimBoxRankTop() == 0 && ScoreERCurrent() > 0;
}

std::vector<GameRewardItem> EventRacingManager::RankRewards(int rank)
{
    const auto& chests = Rewards().TopBox;
    // Position 1 is the first entry. The empty list for anything outside is what the callers read
    // as no chest.
    return rank >= 1 && rank <= static_cast<int>(chests.size()) ? chests[static_cast<std::size_t>(rank - 1)].Rewards
                                                                : std::vector<GameRewardItem>();
}

void EventRacingManager::CheckReward(bool isShowReward, Done done)
{
    if (isShowReward && !GetRankFinal)
        return Tell(done);
    // Noted before the check for a running request. If a silent one is under way, its answer will
    // then show the chest for this caller too, though his own callback is called at once.
    showsClaim = showsClaim || isShowReward;
    if (std::exchange(isClaiming, true))
        return Tell(done);
    const auto answered = [race = ID(), done](const APIClaimRankRewardEventRacingResult& result)
    {
        // Both flags are cleared before the callback, so that it may start another check.
        isClaiming = false;
        const bool shows = std::exchange(showsClaim, false);
        const ItemRanking ranking = result.ranking.empty() ? ItemRanking() : result.ranking.front();
        const bool hasChest = ranking.id_event != 0 && !RankRewards(ranking.rank).empty();
        // Only a successful answer may rule the chest out. After a refusal it stays open, and the
        // check can be repeated.
        if (race == ID() && result.IsSucessRequest() && !hasChest)
        {
            hasNoChest = true;
            CheckMapButton();
        }
        if (race == ID() && hasChest)
        {
            // ClaimReaward reads this without checking it, so it has to be set first.
            _itemRanking = ranking;
            if (shows)
                ClaimReaward();
        }
        Tell(done);
        return true;
    };
    const auto failed = [done]
    {
        isClaiming = showsClaim = false;
        Tell(done, WARNING_TYPE::SERVER_ERROR_EVENTRACING);
    };
    EventRequest::Send<APIClaimRankRewardEventRacingResult>("APIClaimBoxEventRacing",
                                                            APIClaimRankRewardEventRacing(ID()), answered, failed);
}

void EventRacingManager::ClaimReaward()
{
    if (ClaimBoxRankTop() == 1)
        return;
    // Marked before the rewards are given, so a second call ends at the check above and doesn't
    // pay again.
    ClaimBoxRankTop(1);
    const std::string rank = std::to_string(_itemRanking->rank);
    const auto rewards = RankRewards(_itemRanking->rank);
    ReportRace("ClaimBoxReward", {{"Rank", rank}});
    GameUtils::SaveListGameRewardItem(rewards, "EventRacing", TYPE_ECONOMY::EARN, "EventRacing_Rank_" + rank, false);
    IAPRewardController::OpenOnMap(rewards);
    CheckMapButton();
}

// --- the chests on the way

const EventRacingGoalData& EventRacingManager::GetGoalData()
{
    static const EventRacingGoalData none;
    const EventRacingGoalData* const goal = FindGoal(IDEvent());
    return goal ? *goal : none;
}

int EventRacingManager::MilestoneTarget()
{
    const EventRacingGoalData& goal = GetGoalData();
    const int targets[] = {goal.Milestones_1, goal.Milestones_2, goal.Milestones_3};
    // ClaimState is the number of chests already taken: 0 aims at Milestones_1, 1 at Milestones_2,
    // and from 2 on it stays at Milestones_3.
    return targets[std::clamp(ClaimState(), 0, 2)];
}

std::vector<GameRewardItem> EventRacingManager::MilestoneRewards()
{
    const auto& chests = Rewards().Milestones;
    const int next = ClaimState();
    // Empty once all chests are taken. This is what ends the claims, since the target stays at the
    // last milestone.
    return next >= 0 && next < static_cast<int>(chests.size()) ? chests[static_cast<std::size_t>(next)].Rewards
                                                               : std::vector<GameRewardItem>();
}

bool EventRacingManager::CanClaimMilestone()
{
    const int target = MilestoneTarget();
    // A target of 0 has to be ruled out, or a score of 0 would reach it.
    return target > 0 && ScoreERCurrent() >= target && !MilestoneRewards().empty();
}

void EventRacingManager::ClaimMilestone()
{
    if (!CanClaimMilestone())
        return;
    // Taken before ClaimState moves on, as afterwards MilestoneRewards would give the next chest.
    const auto rewards = MilestoneRewards();
    const int passed = ClaimState();
    ClaimState(passed + 1);
    // Reports the state before the claim, so the first chest is number 0.
    ReportRace("ClaimReward_Milestones", {{"Milestones_Pass", std::to_string(passed)}});
    GameUtils::SaveListGameRewardItem(rewards, "Reward_EventRacing", TYPE_ECONOMY::EARN,
                                      "Reward_EventRacing_Milestones", false);
    IAPRewardController::Open(rewards, [] { EventDispatcher::Instance.Dispatch(EventName::UpdateUIScoreEventRacing); });
    CheckMapButton();
}
