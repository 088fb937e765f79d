/*
 * Registers named showcases for the popups of the race and the emergency rush. Except for one
 * warning that needs no event, an entry first writes a staged event into the player's data and the
 * configuration and puts prepared answers in place of the server. Then it opens its popup, which
 * finds a complete event. Times are relative to the server's clock, so a stage keeps its phase
 * whenever it is opened.
 */
#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "events/EventEmergencyRushController.h"
#include "events/EventEmergencyRushWarning.h"
#include "events/EventKeys.h"
#include "events/EventRacingManager.h"
#include "events/RegisterEvents.h"
#include "foundation/GameConfigManager.h"
#include "foundation/TableGameConfig.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "foundation/TimeUtils.h"
#include "net/Http.h"
#include "popups/Showcase.h"
#include "popups/UIController.h"
#include "server/APIServerManager.h"

namespace
{
// The row counts from 0, so the player's position is 14; that is why kRow + 1 is passed as his
// rank.
constexpr int kPlayer = 7, kRow = 13; // who looks on, and where he is in a board of fifty
constexpr int kEvent = 1;

// When the event begins and ends, in hours from now.
struct Stage
{
    double begins, ends;
};
// Negative hours lie in the past: the running event began 20 hours ago and ends in 28.2.
constexpr Stage kAnnounced{5.7, 77}, kRunning{-20, 28.2}, kEnded{-90, -4};

std::string Hours(double hours)
{
    // Hours(-4) is the time 14400 seconds ago.
    return TimeUtils::GetStableServerTime().AddSeconds(hours * 3600).Text();
}

std::string Board(int best)
{
    // The names repeat over the fifty rows, and an empty one is among them. Scores fall evenly
    // from best: with 160 the first row has 160, and row 13 has 160 * 37 / 50 = 118 in whole
    // numbers, just what SetRace saves as the player's own score.
    constexpr const char* kNames[] = {"Mai", "Ben", "Rosa", "", "Oma Erna", "Dr. Lan", "Nils", "Aiko", "Tomasz"};
    EventBoard::Rows rows;
    for (int i = 0; i < 50; ++i)
        rows.push_back({.user_id = i == kRow ? kPlayer : 1000 + i,
                        .score = best * (50 - i) / 50,
                        .fullname = kNames[static_cast<std::size_t>(i) % std::size(kNames)],
                        .avatar_id = 1 + i * 5 % 12,
                        .avatar_frame = 1 + i % 7});
    return ToText(rows);
}

void StandInForServer(int best, int rank)
{
    APIServerManager::Instance->ENABLE = true;
    // Has to match the user_id in row kRow, by which the board can tell the player's row.
    DataLoginUtils::SyncUserId(kPlayer);
    const auto answer = [best, rank](const HttpRequest& request)
    {
        const bool isClaim = request.url.ends_with("event_racing_claiming_reward");
        // A claim gets the ranking, and requests for a board or the best score get the fifty rows.
        // Everything else gets an empty list, which GetData takes as no race named, so the staged
        // one stays.
        const std::string data =
            isClaim ? ToText(std::vector{ItemRanking{rank, 1}})
            : request.url.find("leaderboard") != std::string::npos || request.url.ends_with("best_score") ? Board(best)
                                                                                                          : "[]";
        // The data goes in as it is, so it has to be valid JSON already.
        return HttpAnswer{.code = 200, .text = R"({"status":"0","msg":"","data":)" + data + "}"};
    };
    Http::AnswerWith(answer);
}

void SetRace(int kind, const Stage& stage)
{
    namespace Keys = DataKey::DataEventRacingKey;
    StandInForServer(160, kRow + 1);
    // Lowers the unlock level, as the time checks fail while the feature is locked.
    GameConfigManager::Instance->tableLevelUnlockFeature.Level_unlock_EventRace = 1;
    DataEventRacing& module = DataManager::GetDataModel().eventRacing;
    module.SetInt(Keys::ID, kEvent);
    module.SetInt(Keys::IDEvent, kind);
    // The announcement comes a day before the start. For kAnnounced that is 5.7 - 24 = -18.3
    // hours, so it is already visible but not yet running.
    module.SetString(Keys::ERTimeShowFrom, Hours(stage.begins - 24));
    module.SetString(Keys::ERTimeStart, Hours(stage.begins));
    module.SetString(Keys::ERTimeEnd, Hours(stage.ends));
    // Results stay for two days: with kEnded they can be seen for another -4 + 48 = 44 hours.
    module.SetString(Keys::ERTimeShowTo, Hours(stage.ends + 48));
    // The record has to carry the same ID as the one stored above, or Current would find another
    // one. The first chest counts as taken, so the second is next.
    module.SaveEventRacingState({.ID = kEvent, .Score = 118, .ClaimState = 1, .JoinEvent = 1, .FirstTimeShowIntro = 1});
    // Together with an end of showing that lies ahead, this makes NeedsData false.
    EventRacingManager::isLoadEventDone = true;
}

void SetRush(int hospital, const Stage& stage)
{
    namespace Keys = DataKey::DataEmergencyRushKey;
    // The rush passes rank 0, so a claim would be answered without a real position.
    StandInForServer(2300, 0);
    TableGameConfig& config = GameConfigManager::Instance->tableGameConfig;
    config.LevelShowEventEmergencyRush = 1;
    DataEmergencyRush& module = DataManager::GetDataModel().eventEmergencyRush;
    module.SetInt(Keys::ID, kEvent);
    module.SetInt(Keys::IDEvent, hospital);
    module.SetString(Keys::ERTimeStart, Hours(stage.begins));
    module.SetString(Keys::ERTimeEnd, Hours(stage.ends));
    module.SaveEventEmergencyRushState({.ID = kEvent, .ScoreTotal = 1700, .JoinEvent = 1, .BestScore = 1700});
    EventEmergencyRushManager::isLoadEventDone = true;
}

void AddRaces()
{
    // The comma guarantees the order: the race is set before the popup opens and reads it.
    Showcase::Add("UIEventRacing", [] { SetRace(1, kRunning), UIController::InitUIEventRacing(); });
    Showcase::Add("UIEventRacing2", [] { SetRace(2, kRunning), UIController::InitUIEventRacing(); });
    Showcase::Add("UIEventRacingAnnounced", [] { SetRace(1, kAnnounced), UIController::InitUIEventRacing(); });
    Showcase::Add("UIEventRacingEnded", [] { SetRace(2, kEnded), UIController::InitUIEventRacing(); });
    Showcase::Add("UIEventRacingIntro", [] { SetRace(2, kRunning), UIController::InitUIEventRacingIntro(); });
    Showcase::Add("UIEventRacingInfo", [] { SetRace(2, kRunning), UIController::InitUIEventRacingInfo(); });
    Showcase::Add("UIWarningEventRacing",
                  []
                  {
                      SetRace(1, kRunning);
                      // Points of a level under way, not yet in the record, so that there is
                      // something to lose.
                      EventRacingManager::score = 24;
                      UIController::InitUIWarningEventRacing();
                  });
}

void AddRushes()
{
    using Kind = EventEmergencyRushWarning::Kind;
    Showcase::Add("UIEventEmergencyRush", [] { SetRush(1, kRunning), UIController::InitUIEventEmergencyRush(); });
    // Differs from the entry above just by the hospital.
    Showcase::Add("UIEventEmergencyRushLocked", [] { SetRush(4, kRunning), UIController::InitUIEventEmergencyRush(); });
    Showcase::Add("UIEventEmergencyRushEnded", [] { SetRush(1, kEnded), UIController::InitUIEventEmergencyRush(); });
    Showcase::Add("UIEventEmergencyRushList",
                  []
                  {
                      SetRush(1, kRunning);
                      // The list belongs to the opened popup, so it is called up through the
                      // callback that receives it, and with a delay.
                      UIController::InitUIEventEmergencyRush(
                          [](Ref<EventEmergencyRushController> rush)
                          { rush->Later("List", 1, [rush] { rush->ShowLeaderBoard(RushBoard::Best); }); });
                  });
    // Sets up no rush, so it opens on whatever data is there.
    Showcase::Add("UIEventEmergencyRushWarning", [] { EventEmergencyRushWarning::Open(Kind::EventLocked); });
    Showcase::Add("UIEventEmergencyRushWarningHospital",
                  [] { SetRush(4, kRunning), EventEmergencyRushWarning::Open(Kind::HospitalLocked); });
}
}

void AddEventShowcases()
{
    AddRaces();
    AddRushes();
}
