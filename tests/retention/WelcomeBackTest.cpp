/*
 * Checks what a player gets who returns after a long absence: a present at once, then a programme
 * of several days with tasks, rewards and temporary boosts. Time drives all of it, so the tests
 * move the clock and then either open the map or ask the manager. The usual order is a recorded
 * visit, an absence, the present, ClaimStart to begin the programme, and then the daily board.
 * Several tests skip the absence and open the programme straight in the saved data.
 */
#include "RunningRetention.h"
#include "foundation/TYPE_ECONOMY.h"
#include "gameplay/GameController.h"
#include "levelflow/LevelWin.h"
#include "map/TopbarMapController.h"
#include "retention/DataWelcomeBack.h"
#include "retention/RewardWelcomeBackController.h"
#include "retention/WelcombackNew.h"
#include "retention/WelcomeBackController.h"
#include "retention/WelcomeBackManager.h"

namespace
{
class Return : public RunningRetention
{
protected:
    using Task = WelcomeBackTask;
    using Day = WelcomeBackManager::DayState;

    void Visit()
    {
        // Cleared before each visit, since the tests open the map more than once and the popups
        // should be considered every time.
        GameSetting::isCheckAutoShowPopup = false;
        OpenMap();
        Play(1);
    }
    void ComeBack()
    {
        // Called for its side effect: it records a visit from which the absence is measured. On a
        // fresh save there would be nothing to measure from, and the player would count as new.
        WelcomeBackManager::CheckShowWelcomBack();
        Pass(GameSetting::TimeWelcomeBack);
        Visit();
    }
    static DataWelcomeBack& Saved() { return DataManager::m_DataWCB(); }

    static constexpr const char* kButton = "btnWelcomeBack";
};
}

TEST_F(Return, IsMeasuredFromTheLastVisit)
{
    EXPECT_FALSE(WelcomeBackManager::CheckShowWelcomBack()); // the first one ever
    // Each check also records the visit, so every entry is measured from the one before. The 60
    // seconds after a long absence are short again, and a clock set back by a million seconds is
    // no absence but gives the new starting point for the last entry.
    for (const auto& [seconds, isLong] : {std::pair{GameSetting::TimeWelcomeBack - 1, false},
                                          {GameSetting::TimeWelcomeBack, true},
                                          {60, false},
                                          {-1'000'000, false},
                                          {GameSetting::TimeWelcomeBack, true}})
    {
        Pass(seconds);
        EXPECT_EQ(WelcomeBackManager::CheckShowWelcomBack(), isLong) << seconds;
    }
}

TEST_F(Return, PaysOnceAndOpensAProgrammeThatPaysOnce)
{
    ComeBack();
    ASSERT_TRUE(WelcombackNew::Instance);
    EXPECT_EQ(Coins(), 1000);
    Tap("UIWelcomeBackNew/step3/window/claim/button");
    Play(5);
    EXPECT_FALSE(WelcombackNew::Instance);
    // Opens the popup by hand a second time; the coins must stay at 1000 although it is shown and
    // closed again.
    UIController::InitUIRewardWelcomeBack(); // nothing is due any more
    Play(1);
    WelcombackNew::Instance->OnHide(true);
    Play(1);
    EXPECT_EQ(Coins(), 1000);

    Tap(kButton);
    Tap("UIWelcomeBackStart/window/claim");
    EXPECT_EQ(Coins(), 2000);
    Tap("UIIAPReward/claim/button");
    game.Until([] { return static_cast<bool>(WelcomeBackController::Instance); }, 10);
    EXPECT_FALSE(RewardWelcomeBackController::Instance);
    // The tap on the claim button has already begun the programme, so a second start is refused
    // and the coins stay at 2000.
    EXPECT_FALSE(WelcomeBackManager::ClaimStart());
    Tap("UIWelcomeBack/window/close");
    Tap(kButton); // leads to the board from now on
    Play(1);
    EXPECT_TRUE(WelcomeBackController::Instance);
    EXPECT_EQ(Coins(), 2000);
}

TEST_F(Return, ClosedByItsCrossItsPresentIsCountedAllTheSame)
{
    ComeBack();
    const auto coins = TopbarMapController::Instance->txtCoin;
    // The present is already due, but the top bar shows it only after the popup has gone, even
    // when that is closed without claiming.
    EXPECT_EQ(coins->Text(), "0");
    WelcombackNew::Instance->OnClickBtnClose();
    Play(3);
    EXPECT_EQ(coins->Text(), "1000");
}

TEST_F(Return, ASecondOneBeginsANewProgramme)
{
    // GetTimeClose is called in some rounds and left out in one, since a new absence must give an
    // unstarted programme in either case.
    for (const bool sawTheBoard : {true, false, true})
    {
        ComeBack();
        EXPECT_TRUE(game.Until([] { return WelcomeBackManager::IsOpen(); }, 1));
        EXPECT_FALSE(WelcomeBackManager::IsStarted());
        EXPECT_TRUE(WelcomeBackManager::ClaimStart());
        if (sawTheBoard)
            WelcomeBackManager::GetTimeClose();
        WelcombackNew::Instance->OnHide(true);
    }
    Pass(4 * kDay);
    Visit();
    EXPECT_FALSE(game.CanTap(kButton)); // over, and not away long enough for another
}

TEST_F(Return, TasksCountForTheDaysThatHaveBegun)
{
    Saved().OpenWelComeBack(1);
    // Scored before the programme has started, so it must not count: the first row below expects 1
    // for day 1, not 2.
    WelcomeBackManager::AddScoreWCB(Task::LevelsWon, 1);
    WelcomeBackManager::ClaimStart();
    WelcomeBackManager::GetTimeClose();
    // Reads a task's points day by day. Task 1 is read from day 1 and the others from day 2, so
    // the first list has three entries and the second has two.
    const auto points = [](int task)
    {
        std::vector<int> all;
        for (int day = task == 1 ? 1 : 2; day <= 3; ++day)
            all.push_back(Saved().PointTask(task, day)());
        return all;
    };
    // Every round scores one level and five keys, then moves on a day. A score goes to each day
    // that has begun: in round two the level makes day 1 two and day 2 one, while the keys reach
    // day 2 for the first time. After round three they stand at {3, 2, 1} and {10, 5}.
    for (const auto& [won, keys] :
         {std::pair{std::vector{1, 0, 0}, std::vector{0, 0}}, {{2, 1, 0}, {5, 0}}, {{3, 2, 1}, {10, 5}}})
    {
        WelcomeBackManager::AddScoreWCB(Task::LevelsWon, 1);
        WelcomeBackManager::AddScoreWCB(Task::KeysCollected, 5);
        EXPECT_EQ(points(1), won);
        EXPECT_EQ(points(4), keys);
        // One second more than a day, to be clearly past the border.
        Pass(kDay + 1);
    }
}

TEST_F(Return, AWonLevelFillsTheFirstDay)
{
    SetLevel(6);
    Saved().OpenWelComeBack(1);
    WelcomeBackManager::ClaimStart();
    WelcomeBackManager::GetTimeClose();
    EXPECT_EQ(WelcomeBackManager::State(2), Day::Locked);
    EXPECT_NE(WelcomeBackManager::Task(2), WelcomeBackManager::Task(3));
    LevelWin::Settle();
    // One level isn't enough for the first day; the second one fills it.
    EXPECT_FALSE(WelcomeBackManager::ClaimDay(1));
    LevelWin::Settle();

    // Taken after both levels are settled, so that the 500 below are those of the day alone.
    const int coins = Coins();
    OpenMap();
    Tap(kButton);
    Tap("UIWelcomeBack/window/days/day1/play");
    EXPECT_EQ(Coins(), coins + 500);
    EXPECT_EQ(WelcomeBackManager::State(1), Day::Done);
    EXPECT_FALSE(WelcomeBackManager::ClaimDay(1));
    Pass(kDay);
    Play(1.1); // the next day begins while the player looks on
    // Day 2 isn't done yet, so its button doesn't pay but closes the board and leads to the level.
    Tap("UIWelcomeBack/window/days/day2/play");
    Play(2);
    EXPECT_FALSE(WelcomeBackController::Instance);
    EXPECT_TRUE(game.CanTap("UIUpgrade1/play")); // the way into the next level
}

TEST_F(Return, ExtrasHelpForTheirTime)
{
    using Extra = WelcomeBackExtra;
    Saved().OpenWelComeBack(1);
    EXPECT_EQ(WelcomeBackManager::Extra(Extra::Coins), 1);
    WelcomeBackManager::ClaimStart();
    EXPECT_FLOAT_EQ(WelcomeBackManager::Extra(Extra::Coins), 1.5f);
    EXPECT_FLOAT_EQ(WelcomeBackManager::Extra(Extra::Patience), 1.3f);
    // After exactly one day the boost for coins has ended while that for the doctor's speed still
    // runs: each has its own length.
    Pass(kDay);
    EXPECT_EQ(WelcomeBackManager::Extra(Extra::Coins), 1);
    EXPECT_FLOAT_EQ(WelcomeBackManager::Extra(Extra::DoctorSpeed), 1.2f);
    Pass(1);
    // Entering the map clears the saved value of a boost that is over and leaves the third, which
    // still runs, at 20.
    WelcomeBackManager::EnterMap();
    EXPECT_EQ(Saved().Wcb_Extra(1)(), 0);
    EXPECT_EQ(Saved().Wcb_Extra(3)(), 20);
}
