#include "events/EventEmergencyRushManager.h"

#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "events/EventKeys.h"
#include "events/EventRequest.h"
#include "events/EventSchedule.h"
#include "foundation/EventDispatcher.h"
#include "foundation/EventManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameUtils.h"
#include "foundation/Hospitals.h"
#include "foundation/StoredTime.h"
#include "foundation/TableGameConfig.h"
#include "foundation/TimeUtils.h"
#include "map/MapButtonController.h"
#include "popups/WARNING_TYPE.h"

namespace
{
namespace Keys = DataKey::DataEmergencyRushKey;

DataEmergencyRush& Module()
{
    return DataManager::GetDataModel().eventEmergencyRush;
}

const TableGameConfig& Config()
{
    return GameConfigManager::Instance->tableGameConfig;
}

void Tell(const EventEmergencyRushManager::Done& done, std::optional<WARNING_TYPE> problem = {})
{
    if (done)
        done(problem);
}

void CheckMapButton()
{
    MapButtonController::CheckButton("btnEventEmergencyRush");
}
}

ModelEventEmergencyRush EventEmergencyRushManager::Current()
{
    return Module().GetEventEmergencyData(ID());
}

void EventEmergencyRushManager::Save(const ModelEventEmergencyRush& record)
{
    Module().SaveEventEmergencyRushState(record);
}

const EventEmergencyRushManager::Value& EventEmergencyRushManager::Score(RushBoard board)
{
    return board == RushBoard::Best ? BestScore : TotalScore;
}

const EventEmergencyRushManager::Value& EventEmergencyRushManager::Rank(RushBoard board)
{
    return board == RushBoard::Best ? RankBestScore : RankTotalScore;
}

const EventEmergencyRushManager::Value& EventEmergencyRushManager::Claimed(RushBoard board)
{
    return board == RushBoard::Best ? ClaimRewardBest : ClaimRewardTotal;
}

EventBoard::Rows& EventEmergencyRushManager::Board(RushBoard board)
{
    static std::map<RushBoard, EventBoard::Rows> boards;
    return boards[board];
}

// --- which event there is

int EventEmergencyRushManager::ID()
{
    return Module().GetInt(Keys::ID);
}

int EventEmergencyRushManager::IDEvent()
{
    return Module().GetInt(Keys::IDEvent);
}

std::string EventEmergencyRushManager::TimeStart()
{
    return Module().GetString(Keys::ERTimeStart);
}

std::string EventEmergencyRushManager::TimeEnd()
{
    return Module().GetString(Keys::ERTimeEnd);
}

int EventEmergencyRushManager::SecondsToEnd()
{
    return StoredTime::SecondsLeft(TimeEnd()).value_or(-1);
}

bool EventEmergencyRushManager::CanShowEvent()
{
    return APIServerManager::IsOn() && StoredTime::IsBetween(TimeStart(), TimeEnd());
}

bool EventEmergencyRushManager::CanShowButton()
{
    return Config().Open_EmergencyRush != 0 && CanShowEvent();
}

bool EventEmergencyRushManager::IsUnlocked()
{
    return GameUtils::CheckUnlockFeature(Config().LevelShowEventEmergencyRush);
}

int EventEmergencyRushManager::LevelOfHospital()
{
    const TableGameConfig& config = Config();
    const int levels[] = {config.LevelShowEventEmergencyRush,     config.LevelShowEventEmergencyRushHos2,
                          config.LevelShowEventEmergencyRushHos3, config.LevelShowEventEmergencyRushHos4,
                          config.LevelShowEventEmergencyRushHos5, config.LevelShowEventEmergencyRushHos6};
    const int hospital = IDEvent();
    return hospital >= 1 && hospital <= static_cast<int>(std::size(levels)) ? levels[hospital - 1] : 0;
}

bool EventEmergencyRushManager::IsHospitalUnlocked()
{
    const int level = LevelOfHospital();
    return level > 0 && GameUtils::CheckUnlockFeature(level);
}

bool EventEmergencyRushManager::CanClaimGift()
{
    const bool isPaid = ClaimDone() == 1 || (ClaimRewardBest() == 1 && ClaimRewardTotal() == 1);
    return Config().Open_EmergencyRush != 0 && APIServerManager::IsOn() && ID() != 0 && IsUnlocked() && !isPaid &&
           (TotalScore() > 0 || BestScore() > 0) && !CanShowEvent() && TimeUtils::IsSynchronized();
}

bool EventEmergencyRushManager::CanShowNoti()
{
    return (JoinEvent() == 0 && IsUnlocked()) || CanClaimGift();
}

bool EventEmergencyRushManager::CanAutoShowPopupEmergencyRushManager()
{
    return CanShowButton() && ClaimDone() == 0 && IsHospitalUnlocked() && JoinEvent() == 0;
}

bool EventEmergencyRushManager::NeedsData()
{
    return !isLoadEventDone || StoredTime::HasPassed(TimeEnd());
}

void EventEmergencyRushManager::GetData()
{
    const auto answered = [](const APIEmergencyRushGetCurrentResult& result)
    {
        if (!result.events.empty())
            Accept(result.events.front(), result.IsSucessRequest());
    };
    APIServerManager::SendPostAPI<APIEmergencyRushGetCurrentResult>(APIEmergencyRushGetCurrent(), answered);
}

void EventEmergencyRushManager::Accept(const EventEndlessLevelConfig& event, bool runs)
{
    const bool hasHospital = event.id_event >= 1 && event.id_event <= Hospitals::kLast;
    if (!StoredTime::HasPassed(event.time_from) || (runs && !hasHospital)) // one that is over needs none
        return;
    const int id = runs ? event.id : event.claim_event_id;
    if (id != ID())
    {
        score = 0;
        Board(RushBoard::Best).clear();
        Board(RushBoard::Total).clear();
        Module().SetInt(Keys::ID, id);
    }
    if (runs)
    {
        EventSchedule::Keep(Module(), Keys::ERTimeEnd, event.time_to);
        EventSchedule::Keep(Module(), Keys::ERTimeStart, event.time_from);
        EventSchedule::Keep(Module(), Keys::IDEvent, event.id_event);
        isLoadEventDone = true;
    }
    CheckMapButton();
}

void EventEmergencyRushManager::JoinGroup(Done done)
{
    if (JoinEvent() == 1)
        return Tell(done);
    if (!GameUtils::CheckHasInternet())
        return Tell(done, WARNING_TYPE::NO_INTERNET);
    const auto answered = [event = ID(), player = DataLoginUtils::SyncUserId(), done](const APIResultBase& result)
    {
        const bool joined = result.IsSucessRequest() && event == ID() && player == DataLoginUtils::SyncUserId();
        if (joined && JoinEvent() != 1)
        {
            JoinEvent(1);
            EventManager::RaiseOnCheckShowNotiEvent();
            ByteBrewTracking::TrackEventEmergencyRush({.NumUser = "Join Event"});
        }
        Tell(done, joined ? std::nullopt : std::optional(WARNING_TYPE::SERVER_ERROR_EmergencyRush));
        return joined;
    };
    EventRequest::Send("APIJoinGroupEmergencyRush", APIUserJoinEmergencyRush(ID()), answered,
                       [done] { Tell(done, WARNING_TYPE::SERVER_ERROR_EmergencyRush); });
}

void EventEmergencyRushManager::JoinAgain()
{
    if (JoinEvent() != 1 || !CanShowEvent()) // what is over is paid by what is known here
        return;
    JoinEvent(0);
    ScoreNeedPush(TotalScore());
    const auto joined = [](std::optional<WARNING_TYPE> problem)
    {
        if (!problem && !isPushing)
            SendScore({});
    };
    JoinGroup(joined);
}

// --- runs

void EventEmergencyRushManager::AddScore(int coins)
{
    if (JoinEvent() != 1)
        return;
    score += coins;
    EventDispatcher::Instance.Dispatch(EventName::UpdateUIScoreEventEmergencyRush);
}

void EventEmergencyRushManager::PushScore(std::function<void()> done)
{
    const int run = std::exchange(score, 0);
    if (CanShowEvent() && run > 0)
    {
        ModelEventEmergencyRush record = Current();
        record.ScoreTotal += run;
        record.ScoreNeedPush += run;
        record.BestScore = std::max(record.BestScore, run);
        Save(record);
    }
    if (CanShowEvent() && GameUtils::CheckHasInternet() && !isPushing)
        SendScore(std::move(done));
    else if (done) // the next push takes it along
        done();
}

void EventEmergencyRushManager::SendWaiting()
{
    if (CanShowEvent() && ScoreNeedPush() > 0 && !isPushing)
        SendScore({});
}

void EventEmergencyRushManager::SendScore(std::function<void()> done)
{
    isPushing = true;
    const ScroreEventEmergencyRushInfo sent{ID(), ScoreNeedPush(), BestScore()};
    const auto finish = [done = std::move(done)]
    {
        isPushing = false;
        if (done)
            done();
    };
    const auto answered = [sent, player = DataLoginUtils::SyncUserId(), finish](const APIResultBase& result)
    {
        if (result.IsSucessRequest() && sent.score > 0 && player == DataLoginUtils::SyncUserId())
        {
            ModelEventEmergencyRush record = Module().GetEventEmergencyData(sent.event_id);
            record.ScoreNeedPush = std::max(0, record.ScoreNeedPush - sent.score);
            Save(record);
        }
        finish();
        return result.IsSucessRequest();
    };
    EventRequest::Send("APIPushScoreEmergencyRush", APIPushScoreEmergencyRush(sent, TotalScore() - sent.score),
                       answered, finish);
}

// --- the boards

void EventEmergencyRushManager::TakeBoard(RushBoard board, EventBoard::Rows rows)
{
    // Until all runs have arrived, the server's score isn't the latest.
    const int own = EventBoard::Rank(rows);
    const int known = own > 0 ? rows[static_cast<std::size_t>(own - 1)].score : 0;
    const int counts = ScoreNeedPush() > 0 ? std::max(known, Score(board)()) : known;
    EventBoard::SetOwnScore(rows, counts);
    if (own > 0) // else what was known before stays
    {
        Score(board)(counts);
        Rank(board)(EventBoard::Rank(rows));
    }
    Board(board) = std::move(rows);
    JoinEventLeaderBoard(JoinEventLeaderBoard() + 1);
    CheckMapButton();
}

void EventEmergencyRushManager::GetLeaderBoard(RushBoard board, Done done)
{
    if (!GameUtils::CheckHasInternet())
        return Tell(done, WARNING_TYPE::NO_INTERNET);
    const auto answered = [board, event = ID(), done](const APIGetLeaderBoardResult& result)
    {
        const bool isHere = result.IsSucessRequest() && event == ID();
        if (isHere)
            TakeBoard(board, result.ListItemLeaderboards);
        Tell(done, isHere ? std::nullopt : std::optional(WARNING_TYPE::SERVER_ERROR_EmergencyRush));
        return isHere;
    };
    const auto failed = [done] { Tell(done, WARNING_TYPE::SERVER_ERROR_EmergencyRush); };
    if (board == RushBoard::Best)
        EventRequest::Send<APIGetLeaderBoardResult>("APIGetLeaderBoardBestEmergencyRush",
                                                    APIGetLeaderBoardBestEmergencyRush(ID()), answered, failed);
    else
        EventRequest::Send<APIGetLeaderBoardResult>("APIGetLeaderBoardTotalEmergencyRush",
                                                    APIGetLeaderBoardTotalEmergencyRush(ID()), answered, failed);
}

// --- rewards

int EventEmergencyRushManager::Bracket(int rank)
{
    constexpr int kLast[] = {0, 1, 3, 10, 50}; // positions before each bracket
    int bracket = -1;
    for (const int last : kLast)
        bracket += rank > last;
    return bracket;
}

std::vector<GameRewardItem> EventEmergencyRushManager::Rewards(RushBoard board, int rank)
{
    const auto& table = GameConfigManager::Instance->tableEventEmergencyRushReward;
    const auto& rows = board == RushBoard::Best ? table.TopBest : table.TopTotal;
    const int bracket = Bracket(rank);
    return bracket >= 0 && bracket < static_cast<int>(rows.size()) ? rows[static_cast<std::size_t>(bracket)].Rewards
                                                                   : std::vector<GameRewardItem>();
}

std::vector<GameRewardItem> EventEmergencyRushManager::Claim(RushBoard board)
{
    const int rank = Rank(board)();
    const auto rewards =
        Score(board)() > 0 && Claimed(board)() == 0 ? Rewards(board, rank) : std::vector<GameRewardItem>();
    Claimed(board)(1);
    const char* const detail =
        board == RushBoard::Best ? "EventEmergencyRush_Rank_Best" : "EventEmergencyRush_Rank_Total_";
    GameUtils::SaveListGameRewardItem(rewards, "EventEmergencyRush", TYPE_ECONOMY::EARN, detail + std::to_string(rank),
                                      false);
    return rewards;
}

void EventEmergencyRushManager::CheckReward()
{
    EventRequest::Send("APIClaimRewardEmergencyRush", APIClaimRewardEmergencyRush(ID()),
                       [](const APIResultBase& result) { return result.IsSucessRequest(); });
}
