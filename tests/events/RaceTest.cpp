/*
 * Plays the weekly race against a test server, with a clock that the tests move. A player joins,
 * wins points level by level, sends them, reads the board and takes a chest at the end. The state
 * is static in EventRacingManager, called Race here, so the tests read it without an open window.
 * After a request they let a moment pass with Play before they look at the outcome. Faults and
 * delays set on the server decide what becomes of a request.
 */
#include "RunningEvents.h"
#include "events/EventRacingController.h"
#include "events/TableEventRacingGoal.h"
#include "foundation/TableGameConfig.h"
#include "levelflow/EventRacingWarning.h"
#include "levelflow/NeedMoreController.h"
#include "levelflow/QuitGameplayController.h"

#include <gmock/gmock.h>

using Race = EventRacingManager;
using testing::ElementsAre;
using testing::IsEmpty;

namespace
{
constexpr const char* kPush = "event_racing_add_multi";
constexpr const char* kClaim = "event_racing_claiming_reward";

struct Races : RunningEvents
{
    // Runs before SetUp, so GameConfigManager::Instance has to exist by then.
    Races() { GameConfigManager::Instance->tableGameConfig.Open_EmergencyRush = 0; }

    // Into the week's race, on its first afternoon.
    void Enter()
    {
        LogIn();
        Race::JoinGroup();
        MapController::ShowEventPopup = 1; // it has
        Pass(3);
        CloseAll();
        // A failed ASSERT leaves only this function; the test itself would go on with a player who
        // isn't in the race.
        ASSERT_TRUE(Race::TakesPart());
    }
    int ScoreOnServer()
    {
        Race::GetLeaderBoard({});
        Play(0.2);
        const int rank = Race::Rank();
        // Ranks begin at 1, so rank 1 is read at index 0. A rank of 0 has no row and gives -1.
        return rank == 0 ? -1 : Race::ListItemLeaderBoard.at(static_cast<std::size_t>(rank - 1)).score;
    }
    std::vector<std::string> Pushed()
    {
        std::vector<std::string> scores;
        for (const auto& request : server.requests[kPush])
            for (const auto& [field, value] : request.form)
                if (field == "list_score")
                    scores.push_back(value.substr(value.rfind(':') + 1));
        return scores;
    }
    // A whole week on the map, as the player meets it, in a time zone so many seconds ahead.
    void PlayWeek(std::int64_t zone);
};
}

void Races::PlayWeek(std::int64_t zone)
{
    Clocks::SetByHand(TestGame::kStart, zone);
    LogIn();
    ASSERT_TRUE(Opens(UIConstants::UIEventRacingIntro));
    ASSERT_TRUE(Opens(UIConstants::UIEventRacingInfo)); // which explains itself once
    for (const char* const button : {"UIEventRacingInfo/window/close", "UIEventRacingIntro/window/btnPlay"})
    {
        Play(1);
        game.Tap(button);
    }
    ASSERT_TRUE(Opens(UIConstants::UIEventRacing));
    EXPECT_TRUE(EventRacingController::Instance->objComingSoon->Active());
    Pass(2.5); // it begins in front of the player
    EXPECT_TRUE(EventRacingController::Instance->objEvent->Active());
    CloseAll();

    Win(100);
    ScoreOnServer();
    EXPECT_EQ(Race::Rank(), 1);
    NetworkLink::SetByHand(false);
    Pass(24);
    Win(5);
    Win(7);
    // Won without a connection, both runs wait to be sent: 5 + 7.
    EXPECT_EQ(Race::ERScoreNeedPush(), 12);
    NetworkLink::SetByHand(true);
    Pass(48);
    Win(3);
    // 100 + 12 + 3, so the run with a connection took the waiting ones along.
    EXPECT_EQ(ScoreOnServer(), 115);
    EXPECT_GT(Race::Rank(), 1); // the others went on
    CloseAll();                 // the board, which came up in the morning

    const int before = Coins();
    Pass(24);
    EXPECT_TRUE(Race::CanClaimGift());
    Win(50); // too late
    EXPECT_EQ(Race::ScoreERCurrent(), 115);
    LogIn();
    GameSetting::isCheckAutoShowPopup = false; // as after a level
    OpenMap();
    ASSERT_TRUE(Opens(UIConstants::UIIAPReward)); // the map has opened the results, and they the chest
    EXPECT_EQ(Coins() - before, Race::RankRewards(Race::Rank()).front().quantity);
    CloseAll();
    // Another login and another map must not pay again, so the difference is still that of one
    // chest.
    LogIn();
    GameSetting::isCheckAutoShowPopup = false;
    OpenMap();
    Play(5);
    EXPECT_EQ(Coins() - before, Race::RankRewards(Race::Rank()).front().quantity);
    Pass(50);
    EXPECT_FALSE(MapButtonController::FindButton("btnEventRacing"));
}

TEST_F(Races, AWeekBringsOneChest)
{
    PlayWeek(0);
}

TEST_F(Races, AWeekIsTheSameFarFromUtc)
{
    PlayWeek(11 * 3600);
}

TEST_F(Races, ItsChestComesToAMapThatStaysOpen)
{
    Enter();
    Win(100);
    const int before = Coins();
    // The claim fails at first, so the chest has to come from a later attempt, without a login or
    // a newly opened map.
    server.Fault(kClaim, "503"); // the map asks again
    Pass(95);
    Play(1);
    EXPECT_TRUE(Race::CanClaimGift());
    Play(60);
    ASSERT_TRUE(Opens(UIConstants::UIIAPReward));
    EXPECT_GT(Coins(), before);
}

TEST_F(Races, ARunIsCountedOnceWhateverBecomesOfItsAnswer)
{
    Enter();
    server.Fault(kPush, "lost"); // counted, but nobody hears of it
    Win(5);
    server.Fault(kPush, "503"); // not counted
    Win(7);
    EXPECT_EQ(Race::ERScoreNeedPush(), 12);
    Win(0);
    // Nobody heard of the first 5, so the second push holds them again: 5 + 7 = 12. The third
    // repeats the refused one. The server must end at 12, not at 5 + 12 = 17.
    EXPECT_THAT(Pushed(), ElementsAre("5}", "12}", "12}"));
    EXPECT_EQ(Race::ERScoreNeedPush(), 0);
    EXPECT_EQ(ScoreOnServer(), 12);

    server.Delay(kPush, 3);
    Win(4);
    Win(6); // while the first is on its way
    // The 12 from before, the 4 on their way and the 6 just won. The sum must be the same before
    // and after the answers.
    EXPECT_EQ(Race::ScoreERCurrent(), 22);
    EXPECT_EQ(ScoreOnServer(), 22); // as the board shows it, though the server doesn't know yet
    Play(4);
    EXPECT_EQ(Race::ERScoreNeedPush(), 0);
    EXPECT_EQ(ScoreOnServer(), 22);
}

TEST_F(Races, AnAnswerDoesNotBankTheRunningLevel)
{
    Enter();
    server.Delay(kPush, 3);
    Win(4);
    Race::AddScore(RaceScore::MedicineServed, 9);
    Race::AddScore(RaceScore::BedMade, 9); // doesn't count this week
    Play(4);
    // These 9 belong to the level that is still being played. The answer to the push of 4 may
    // settle only those 4.
    EXPECT_EQ(Race::score, 9);
    EXPECT_EQ(Race::ScoreERCurrent(), 4);
}

TEST_F(Races, WhoConnectsAnAccountStaysInIt)
{
    Enter();
    Win(100);
    server.Delay(kPush, 3);
    Win(10); // still on its way as somebody else
    ConnectKnownAccount();
    EXPECT_EQ(Race::JoinEvent(), 1);
    EXPECT_EQ(Race::ERScoreNeedPush(), 0);
    Win(5);
    // 100 + 10 + 5: the points that were on their way when the account changed arrive in it, and
    // only once.
    EXPECT_EQ(ScoreOnServer(), 115);
    EXPECT_EQ(Race::Rank(), 1);
}

TEST_F(Races, LevelsFromBeforeItBeginsDontCount)
{
    LogIn();
    Race::JoinGroup();
    Play(0.1);
    // Makes sure that the race hasn't begun, or the 10 and 20 would rightly count.
    ASSERT_TRUE(Race::CheckNonePoint());
    Win(10);
    Win(20);
    Pass(3);
    Win(5);
    EXPECT_EQ(Race::ScoreERCurrent(), 5);
}

TEST_F(Races, WhoWaitsForTheStartSeesItsBoard)
{
    LogIn();
    Race::JoinGroup();
    Play(0.1);
    CloseAll();
    // Stops 1.5 seconds before the start, so half a second is left after Play(1), and Play(2)
    // carries the open board across it.
    Clocks::Step(Race::CountTime(Race::TimeStart()) - 1.5);
    UIController::InitUIEventRacing();
    Play(1); // the last second
    EXPECT_TRUE(EventRacingController::Instance->objComingSoon->Active());
    Play(2);
    EXPECT_TRUE(EventRacingController::Instance->btnPlay->Object()->Active());
    CloseAll();
    Win(200);
    Pass(24 * 4);
    Race::GetLeaderBoardFinal({});
    Play(0.1);
    EXPECT_EQ(Race::ListItemLeaderBoard.front().score, 200); // not the one of the start
}

TEST_F(Races, WhoLooksAtItsBoardUntilTheEndGetsHisChestThere)
{
    Enter();
    Win(200);
    Clocks::Step(Race::CountTime(Race::TimeEnd()) - 1.5);
    UIController::InitUIEventRacing();
    Play(1);
    const auto play = EventRacingController::Instance->btnPlay->Object();
    EXPECT_TRUE(play->Active());
    const int before = Coins();
    Play(5);
    EXPECT_FALSE(play->Active());
    EXPECT_EQ(Coins() - before, Race::RankRewards(1).front().quantity);
}

TEST_F(Races, WithoutAConnectionTheBoardSaysSoItself)
{
    Enter();
    Race::ListItemLeaderBoard.clear(); // as after a new start
    NetworkLink::SetByHand(false);
    UIController::InitUIEventRacing();
    Play(1);
    EXPECT_TRUE(game.CanTap("warning/ok"));
}

TEST_F(Races, APositionWithoutAChestPromisesNone)
{
    Enter();
    Win(1);
    // Without an answer to the claim the chest is still promised. After the login it is known that
    // this rank has none.
    server.Fault(kClaim, "503");
    Pass(24 * 4);
    EXPECT_TRUE(Race::HasRankChest()); // nobody knows yet
    LogIn();
    EXPECT_FALSE(Race::HasRankChest());
}

TEST_F(Races, OnlyARaceThatCanBePlayedIsTaken)
{
    // Types 0 to 3 have a row now, so 0 and 3 can't be turned down merely for want of one.
    GameConfigManager::Instance->tableEventRacingGoal.datas.resize(4); // with rows for what isn't drawn
    // The case that is taken has to stay last. The four share one id, so after it Race::ID() would
    // match for the others, too.
    const struct
    {
        const char *type, *hours;
        bool isTaken;
    } cases[] = {
        {"0", "-2 -1 9 10", false}, {"-1", "-2 -1 9 10", false}, {"3", "-2 -1 9 10", false}, {"2", "-2 -1 9 10", true}};
    OpenMap();
    int id = 900;
    for (const auto& [type, hours, isTaken] : cases)
    {
        Ask("set_race", std::to_string(id), type, hours);
        Race::GetData();
        Play(0.1);
        EXPECT_EQ(Race::ID() == id, isTaken) << type;
    }
}

TEST_F(Races, TheNextRaceBeginsAnew)
{
    Enter();
    Win(100);
    ScoreOnServer();
    Pass(24 * 4);
    Race::GetLeaderBoardFinal({});
    Play(0.1);
    Race::CheckReward(false);
    Play(0.1);
    // Shows that there is something to forget; otherwise the checks after the new start would
    // prove nothing.
    ASSERT_TRUE(Race::itemRanking());
    Race::score = 8;

    Pass(24 * 3);
    // There is no login here, so opening the map has to notice the new race and drop what is left
    // of the old one.
    Scenes::Open("MapHos1"); // nobody has closed the game
    Play(1);
    EXPECT_TRUE(Race::CanPlayEvent());
    EXPECT_EQ(Race::IDEvent(), 2);
    EXPECT_EQ(Race::score, 0);
    EXPECT_EQ(Race::ScoreERCurrent(), 0);
    EXPECT_FALSE(Race::itemRanking());
    EXPECT_THAT(Race::ListItemLeaderBoard, IsEmpty());
}

TEST_F(Races, ALostAnswerCostsNoChest)
{
    Enter();
    Win(200);
    Pass(24 * 4);
    Race::GetLeaderBoardFinal({});
    Play(0.1);
    const int before = Coins();
    // The claim goes out but its answer is lost, so no coins come yet. Asking again must bring
    // them, and neither two claims at once nor a later one may bring them twice.
    server.Fault(kClaim, "lost");
    Race::CheckReward(true);
    Play(0.2);
    EXPECT_EQ(Coins(), before);
    Race::CheckReward(true);
    Race::CheckReward(true); // the pinned row's chest, too
    Play(0.2);
    Race::CheckReward(true);
    Play(0.2);
    EXPECT_EQ(Coins() - before, Race::RankRewards(1).front().quantity);
}

TEST_F(Races, ChestsOnTheWayAreTakenWithATap)
{
    Enter();
    Win(20);
    UIController::InitUIEventRacing();
    Play(3);
    const int before = Coins();
    const std::string chest = "btnChestMilestones";
    game.Tap(chest); // shows what is in it
    Play(1);
    EXPECT_EQ(Coins(), before);
    CloseAll();

    // 20 + 10 = 30 is enough for the chest that 20 didn't open, so the same tap now pays and the
    // next goal is 80.
    Win(10);
    UIController::InitUIEventRacing();
    Play(3);
    game.Tap(chest);
    Play(1);
    EXPECT_EQ(Coins() - before, 300);
    EXPECT_EQ(Race::ClaimState(), 1);
    EXPECT_EQ(Race::MilestoneTarget(), 80);
}

TEST_F(Races, ABoardOfAnyLengthLeavesThePopupAlive)
{
    Enter();
    UIController::InitUIEventRacing();
    Play(2);
    // Refers to a member of the popup's controller, so it must not be used once the popup is
    // closed below.
    const auto& list = EventRacingController::Instance->ListViewLeaderBoard;
    EXPECT_EQ(list->Count(), 21);
    Race::ListItemLeaderBoard.clear();
    EventRacingController::Instance->ShowLeaderBoard();
    EXPECT_EQ(list->Count(), 0);
    Play(1);
    game.Tap("imgBg1/btnClose");
    Play(1);
    EXPECT_FALSE(EventRacingController::Instance);
}

TEST_F(Races, QuittingALevelAsksOnceMore)
{
    Enter();
    TestGame::game.open("Level30");
    Play(1);
    Race::AddScore(RaceScore::MedicineServed, 3);
    UIController::InitUIQuitGameplay();
    Play(1);
    QuitGameplayController::Instance->OnClickBtnQuit();
    Play(1);
    game.Tap("UIWarningEventRacing/window/btnOK"); // back to the question
    Play(1);
    EXPECT_EQ(Race::score, 3);
    EXPECT_TRUE(QuitGameplayController::Instance);

    UIController::InitUIWarningEventRacing();
    Play(1);
    // Closing the warning means quitting, unlike its OK: the 3 points are dropped and don't reach
    // the total of the race.
    game.Tap("UIWarningEventRacing/window/close");
    EXPECT_EQ(Race::score, 0);
    EXPECT_TRUE(game.Until([] { return Scenes::Current() == "MapHos1"; }, 10));
    EXPECT_EQ(Race::ScoreERCurrent(), 0);
}

TEST_F(Races, GivingUpARunWithoutAStarWarnsOfItsPoints)
{
    Enter();
    TestGame::game.open("Level30");
    Play(1);
    GameSetting::Run = RunKind::MiniEndLess;
    GameSetting::isAddCoinGemMinigame = 0;
    Race::AddScore(RaceScore::MedicineServed, 3);
    UIController::InitUINeedMore();
    Play(1);
    // In such a run, closing brings up the warning first, and the 3 points are still there while
    // it is open.
    NeedMoreController::Instance->OnClickBtnClose();
    EXPECT_TRUE(EventRacingWarning::Instance);
    EXPECT_EQ(Race::score, 3);
}
