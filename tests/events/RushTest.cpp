/*
 * Plays the emergency rush against the test server, from joining through runs and pushes to the
 * boards and their rewards. A run's coins are added to the score that waits in the game, pushed to
 * the server, and then checked as total, best score and rank. The order matters: log in, announce
 * the event, let the game read it, join, run, fetch. Answers come in while the game plays on,
 * hence the short Play after the requests. The last test plays a run through the screens
 * themselves.
 */
#include "RunningEvents.h"
#include "events/EventEmergencyRushController.h"
#include "gameplay/UIGameplay.h"
#include "hospital/UpgradeController.h"
#include "levelflow/GameWinController.h"
#include "levelflow/NeedMoreController.h"
#include "levelflow/SellectLevel.h"
#include "popups/WarningController.h"

using Rush = EventEmergencyRushManager;

namespace
{
struct Rushes : RunningEvents
{
    // Into one that has begun and ends in ten hours.
    void Enter()
    {
        // Takes back what the base constructor switched on, so that the race stays out of these
        // tests.
        GameSetting::Open_event_Racing = 0;
        LogIn();
        Ask("set_rush", "700", "1", "-1 -1 10 30");
        // The game has to know of the rush before it can join it, so the answer to this is awaited
        // first.
        Rush::GetData();
        Play(0.1);
        Rush::JoinGroup();
        Play(0.1);
        // When this fails it leaves Enter, not the test that called it; the test goes on without a
        // rush.
        ASSERT_EQ(Rush::JoinEvent(), 1);
    }
    void Run(int coins)
    {
        // AddScore puts the coins with those still to be pushed. Without a network they stay
        // there, and a later push takes them along.
        Rush::AddScore(coins);
        Rush::PushScore();
        Play(0.2);
    }
    void Fetch()
    {
        for (const RushBoard board : {RushBoard::Total, RushBoard::Best})
            Rush::GetLeaderBoard(board, {});
        Play(0.2);
    }
};

// With all else that wants to show itself on the map.
struct RushAmongOthers : Rushes
{
    RushAmongOthers()
    {
        // The base constructor has run by now and cut the map's chain down to three steps, so
        // everything else has to be switched on after it.
        ShowEverything();
        const auto ask = [](const MapChain::Next& next)
        {
            // The question popup is handed next, the way on to the rest of the chain.
            UIController::InitUIAreyouSure({}, {}, {}, next);
            return true;
        };
        for (const MapStep step :
             {MapStep::CanAutoShowNoAds, MapStep::CanAutoShowMysteriousGift, MapStep::CanAutoShowSeasonPass})
            MapChain::Fill(step, ask);
    }
};
}

TEST_F(Rushes, TheBestRunAndAllRunsCount)
{
    Enter();
    Run(300);
    // The two runs without a network wait together: 500 + 400 = 900.
    NetworkLink::SetByHand(false);
    Run(500);
    Run(400);
    EXPECT_EQ(Rush::ScoreNeedPush(), 900);
    NetworkLink::SetByHand(true);
    // The push that now carries the 900 and the new 100 meets a fault. The next run pushes again,
    // and 300 + 900 + 100 + 50 = 1350 shows that nothing was counted twice or dropped. The best
    // score is a single run, 500, not the 900 that were pushed together.
    server.Fault("event_rush_add_multi", "lost");
    Run(100);
    Fetch();
    EXPECT_EQ(Rush::TotalScore(), 1300);
    Run(50);
    Fetch();
    EXPECT_EQ(Rush::ScoreNeedPush(), 0);
    EXPECT_EQ(Rush::TotalScore(), 1350);
    EXPECT_EQ(Rush::BestScore(), 500);
}

TEST_F(Rushes, WhoIsRefusedTakesNoPart)
{
    Enter();
    // All four hours of the first rush now lie in the past, so the game turns to 701, which it has
    // not joined.
    Ask("set_rush", "700", "1", "-3 -2 -1 -0.5");
    Ask("set_rush", "701", "1", "-1 -1 10 30");
    Rush::GetData();
    Play(0.1);
    ASSERT_EQ(Rush::ID(), 701);
    server.Fault("user_join_event_rush", "503");
    Rush::JoinGroup();
    Play(0.1);
    EXPECT_EQ(Rush::JoinEvent(), 0);
    // Coins won without having joined must not count, not even later as a rest to be pushed.
    Run(300);
    EXPECT_EQ(Rush::TotalScore(), 0);
}

TEST_F(Rushes, EachPositionHasItsGroup)
{
    // The pairs stand on both edges of each group: 2 and 3 share group 1, 4 to 10 group 2, 11 to
    // 50 group 3, and from 51 on it is group 4. Rank 0, no place on the board, gives -1.
    const std::pair<int, int> cases[] = {{0, -1}, {1, 0},  {2, 1},  {3, 1},  {4, 2},
                                         {10, 2}, {11, 3}, {50, 3}, {51, 4}, {200, 4}};
    for (const auto& [rank, group] : cases)
        EXPECT_EQ(Rush::Bracket(rank), group) << rank;
}

TEST_F(Rushes, TheEndPaysBothListsOnce)
{
    Enter();
    Run(5000);
    // Eleven hours lead past the end, which is ten hours after Enter.
    Pass(11);
    EXPECT_TRUE(Rush::CanClaimGift());
    const int before = Coins();
    UIController::InitUIEventEmergencyRush();
    // One reward popup for each list, the second after the first is claimed.
    for (int i = 0; i < 2; ++i)
    {
        ASSERT_TRUE(Opens(UIConstants::UIIAPReward));
        Play(3);
        game.Tap("UIIAPReward/claim/button");
        Play(3);
    }
    // The single run of 5000 has to be first among the best runs; the place in the total list is
    // taken as it comes.
    EXPECT_EQ(Coins() - before, Rush::Rewards(RushBoard::Best, 1).front().quantity +
                                    Rush::Rewards(RushBoard::Total, Rush::RankTotalScore()).front().quantity);
    // With both claimed, nothing is left to pay, and closing the popup also takes the rush's
    // button off the map.
    EXPECT_FALSE(Rush::CanClaimGift());
    Play(1);
    game.Tap("UIEventEmergencyRush/window/close");
    Play(1);
    EXPECT_FALSE(EventEmergencyRushController::Instance);
    EXPECT_FALSE(MapButtonController::FindButton("btnEventEmergencyRush"));
}

TEST_F(Rushes, WhoConnectsAnAccountStaysInIt)
{
    Enter();
    Run(300);
    // The account brings another user id. The rush joined before must go along with it: 300 from
    // before and 200 from after make 500.
    ConnectKnownAccount();
    EXPECT_EQ(Rush::JoinEvent(), 1);
    Run(200);
    Fetch();
    EXPECT_EQ(Rush::TotalScore(), 500);
    EXPECT_EQ(Rush::BestScore(), 300);
    EXPECT_GT(EventBoard::Rank(Rush::Board(RushBoard::Total)), 0);
}

TEST_F(Rushes, AGameThatIsTakenOverFindsTheRunningOne)
{
    Enter();
    // The save holds a text that is JSON itself, hence the escaped quotes. Level 45 tells it from
    // this device's own game.
    ConnectKnownAccount(R"({"world1_i":{"ch":"{\"level\":45}"}})");
    game.Tap("server/confirm"); // both have won something
    Play(8);
    ASSERT_EQ(DataManager::GetDataWorldmap(1).Level(), 45);
    Play(5);
    EXPECT_EQ(Rush::ID(), 700);
}

TEST_F(Rushes, ABoardThatLeavesThePlayerOutCostsNoReward)
{
    Enter();
    Run(5000);
    Fetch();
    // Remembered from before the end, because the board fetched later has no row for the player.
    const int total = Rush::RankTotalScore();
    ASSERT_GT(total, 0);
    Ask("set_rush", "700", "1", "-12 -11 -1 20"); // the same, but nobody has joined it
    Pass(11);
    Fetch();
    EXPECT_EQ(Rush::RankTotalScore(), total);
    EXPECT_FALSE(Rush::Claim(RushBoard::Total).empty());
}

TEST_F(Rushes, EachListHasItsOwnRowOfThePlayer)
{
    Enter();
    Run(1);
    UIController::InitUIEventEmergencyRush();
    Play(3);
    const auto& lists = EventEmergencyRushController::Instance->lists;
    // Best comes a second time to show that switching back hides the other list's row again.
    for (const RushBoard board : {RushBoard::Best, RushBoard::Total, RushBoard::Best})
    {
        EventEmergencyRushController::Instance->ShowLeaderBoard(board);
        Play(0.5);
        for (const RushList& list : lists)
            EXPECT_EQ(list.pinned->below->Active(), list.root->Active());
    }
}

TEST_F(Rushes, ThePopupSaysWhyItPaysNothingYet)
{
    Enter();
    Run(5000);
    Fetch();
    Pass(11);
    // A board that cannot be fetched must not use up the reward: it stays claimable, and opening
    // the popup again pays it.
    server.Fault("event_rush_get_leaderboard", "503");
    UIController::InitUIEventEmergencyRush();
    Play(3);
    ASSERT_TRUE(WarningController::Instance);
    EXPECT_TRUE(Rush::CanClaimGift());
    CloseAll();
    UIController::InitUIEventEmergencyRush();
    EXPECT_TRUE(Opens(UIConstants::UIIAPReward));
}

TEST_F(Rushes, WithoutAServerItEndsAtHome)
{
    Enter();
    Run(300);
    // Nine faults, so that further requests of the popup fail too. It must still stop loading,
    // show the 300 the game knows itself, and let the player start a run.
    server.Fault("all", "503", 9);
    UIController::InitUIEventEmergencyRush();
    Play(3);
    const auto popup = EventEmergencyRushController::Instance;
    EXPECT_FALSE(popup->loadHome->Active());
    EXPECT_EQ(popup->total->txtScore->Text(), "300");
    ASSERT_TRUE(WarningController::Instance);
    WarningController::Instance->OnClickBtnClose();
    Play(1);
    game.Tap("_objHome/btnPlay");
    Play(0.1);
    EXPECT_EQ(GameSetting::Run, RunKind::EmergencyRush);
}

TEST_F(RushAmongOthers, ARunEndsWithAPatientWhoLeaves)
{
    HireAll();
    SetLevel(45); // in hospital 2, but the rush is in the first one
    DataManager::GetDataWorldmap(1).HospitalUnlocked(2);
    Enter();
    CloseAll();
    UIController::InitUIEventEmergencyRush();
    const auto tap = [this](const char* name)
    {
        ASSERT_TRUE(game.Until([&] { return game.CanTap(name); }, 30)) << name;
        game.Tap(name);
    };
    tap("_objHome/btnPlay");
    ASSERT_TRUE(game.Until([] { return Scenes::Current() == "MapHos1" && UpgradeController::Instance; }, 30));
    Play(2);
    EXPECT_TRUE(GameSetting::isEmergencyRush());
    tap("UIUpgrade1/play");
    ASSERT_TRUE(game.Until([] { return static_cast<bool>(SellectLevel::Instance); }, 30));
    Play(2);
    tap("UISellectLevel/window/buttons/play");
    ASSERT_TRUE(game.Until([] { return GameSetting::LevelRuns(); }, 10));
    // Everything else that wants to show itself has been switched on, so a popup that slips
    // through into the level would be caught within these ten seconds.
    for (int second = 0; second < 10; ++second, Play(1))
        for (const auto& [name, popup] : Interface().uiPopupPool)
            ASSERT_FALSE(popup && popup->Object()->Active()) << name << " over the ward, after " << second << " s";
    EXPECT_EQ(GameSetting::ControlPlus, 0);
    // Earnings of 800 raise the pace to step 2, and the time between patients is then read from
    // the entry of that same number.
    GameSetting::CoinCusFinish = 800;
    Play(1);
    EXPECT_EQ(GameSetting::ControlPlus, 2);
    EXPECT_EQ(GameSetting::TimeInit, GameSetting::Event_TimeInit.at(2));
    UIGameplay::Instance->SetTextComplete(800, true);
    Play(1);
    EXPECT_EQ(UIGameplay::Instance->txtComplete->Text(), "800/1200");
    EXPECT_EQ(UIGameplay::Instance->img_Complete[0]->Sprite(), "ui/star-dull") << "there is more to earn";
    // Nobody is treated, so the wait goes on until the run ends by itself. Declining the offer
    // leads to the result with the 800 that were earned.
    ASSERT_TRUE(game.Until([] { return static_cast<bool>(NeedMoreController::Instance); }, 120));
    Play(1);
    NeedMoreController::Instance->OnClickBtnClose();
    ASSERT_TRUE(game.Until([] { return static_cast<bool>(GameWinController::Instance); }, 10));
    Play(5);
    EXPECT_EQ(Rush::BestScore(), 800);

    tap("UIGameWin/window/buttons/next");
    ASSERT_TRUE(game.Until([] { return Scenes::Current() == "MapHos1"; }, 30)) << "he stays in the rush's hospital";
    // Back on the map other popups may come first. They are closed one at a time, nine at most,
    // until the rush shows itself.
    for (int closed = 0; closed < 9 && !EventEmergencyRushController::Instance; ++closed)
    {
        game.Until([] { return !Interface().IsNoActivePopup() && !GameWinController::Instance; }, 10);
        Play(1);
        if (!EventEmergencyRushController::Instance)
            game.Back();
    }
    EXPECT_TRUE(EventEmergencyRushController::Instance) << "how he stands now";
}
