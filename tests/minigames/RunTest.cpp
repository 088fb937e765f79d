#include "foundation/TYPE_ECONOMY.h"
#include "minigames/RunPlayer.h"
#include "minigames/RunningMiniGames.h"
#include "minigames/TableItemMiniGameRun.h"
#include "minigames/UIQuitMinigame.h"
#include "minigames/run/LoseMinigameRun.h"
#include "minigames/run/NextMinigameRun.h"
#include "minigames/run/TopbarMinigameRun.h"
#include "tutorial/TutorialManage.h"

namespace
{
class Run : public RunningMiniGames
{
protected:
    void Begin()
    {
        GameSetting::IDGameDraw = 0;
        Scenes::Open("MiniGameRun");
        Play(1.5);
        game.Tap("play");
        ASSERT_TRUE(game.Until([] { return Road().IsMoving(); }, 5));
    }
    static MiniGameRunController& Road() { return *MiniGameRunController::Instance; }
    static bool HasEnded() { return LoseMinigameRun::Instance || NextMinigameRun::Instance; }
    // Lets something come to the ambulance at once.
    static void Put(RunShare share)
    {
        const auto model = SpawnItemMinigameRun::Instance->itemSpawn->Object();
        const auto object = model->Copy(SpawnItemMinigameRun::Instance->Object());
        object->Position(CusMinigameRun::Instance->Object()->Position() + Vec2{2, 0});
        SpawnItemMinigameRun::Instance->Put(object, Road().line - 1, RunPlan::KindOf(share));
    }
};

ItemMiniGameRun Shares()
{
    return {.maxItemDie = 2,
            .maxItemReward = 3,
            .percentDie = 40,
            .percentPoint = 30,
            .percentCoin = 20,
            .percentBoostMiniGame = 10};
}
}

TEST(RunPlan, KeepsSharesStreaksAndLanes)
{
    RunPlan plan;
    plan.Begin(Shares(), 30);
    EXPECT_FLOAT_EQ(plan.Quota(RunShare::Die), 12);
    int lane = -1, obstacles = 0, rewards = 0;
    for (int i = 0; i < 29; ++i) // with the last reward only obstacles are left
    {
        EXPECT_NE(std::exchange(lane, plan.NextLane()), lane);
        const bool isObstacle = plan.NextKind().share == RunShare::Die;
        obstacles = isObstacle ? obstacles + 1 : 0;
        rewards = isObstacle ? 0 : rewards + 1;
        const bool isOpen = plan.Made(RunShare::Point) < 9 || plan.Made(RunShare::Coin) < 6;
        EXPECT_TRUE(!isOpen || obstacles <= 2);
        EXPECT_LE(rewards, 3);
    }
}

TEST(RunPlan, GoesOnWhereNothingFits)
{
    ItemMiniGameRun row = Shares();
    row.percentDie = 0;
    RunPlan plan;
    plan.Begin(row, 30);
    for (int i = 0; i < 3; ++i)
        EXPECT_NE(plan.NextKind().share, RunShare::Die);
    EXPECT_EQ(plan.NextKind().share, RunShare::Die);
}

TEST_F(Run, WhoDodgesArrivesAtEveryRank)
{
    for (const int rank : {0, 10})
    {
        UIController::Instance->ClearAllPopWindows();
        GameSetting::RankMinigameRun(rank);
        Begin();
        while (!HasEnded())
        {
            RunPlayer().Drive();
            Play();
        }
        EXPECT_TRUE(NextMinigameRun::Instance) << "rank " << rank << " after " << Road().timeplay;
    }
}

TEST_F(Run, WhoDoesNothingCrashes)
{
    Begin();
    ASSERT_TRUE(game.Until(HasEnded, 80));
    EXPECT_TRUE(LoseMinigameRun::Instance);
}

// Between the crash and its popup, and on the way to the map.
TEST_F(Run, NothingElseOpensRoundACrash)
{
    Begin();
    Put(RunShare::Die);
    ASSERT_TRUE(game.Until([] { return !Road().IsMoving(); }, 3));
    game.Back();
    game.Tap("pause");
    EXPECT_FALSE(UIQuitMinigame::Instance);
    ASSERT_TRUE(game.Until([] { return static_cast<bool>(LoseMinigameRun::Instance); }, 3));

    UIController::Instance->ClearAllPopWindows();
    Begin();
    game.Back();
    Play(1);
    game.Tap("leave");
    Put(RunShare::Die);
    ASSERT_TRUE(game.Until([] { return Scenes::Current() == "MapHos1"; }, 10));
    EXPECT_FALSE(LoseMinigameRun::Instance);
}

TEST_F(Run, GemsLetItGoOnInTheLaneOfTheCrash)
{
    Begin();
    Road().ClickLine3();
    Play(0.5);
    Put(RunShare::Die);
    ASSERT_TRUE(game.Until([] { return static_cast<bool>(LoseMinigameRun::Instance); }, 3));
    Play(1);
    const float time = Road().timeplay;
    DataManager::m_DataCurrency().SetGem(0, TYPE_ECONOMY::EARN, "", "", false);
    game.Tap("continue");
    EXPECT_FALSE(Road().IsMoving());
    UIController::Instance->ClearAllPopWindows();
    UIController::InitUILoseMiniGameRun();
    Play(1);
    DataManager::m_DataCurrency().SetGem(Road().data.gemRetry, TYPE_ECONOMY::EARN, "", "", false);
    game.Tap("continue");
    EXPECT_EQ(DataManager::m_DataCurrency().CurrentGem(), 0);
    EXPECT_TRUE(Road().IsMoving());
    EXPECT_NEAR(Road().timeplay, time, 0.1);
    EXPECT_EQ(CusMinigameRun::Instance->Object()->Position(), Road().p3->Position());
}

TEST_F(Run, TheShieldTakesOneObstacle)
{
    Begin();
    Put(RunShare::BoostMiniGame);
    ASSERT_TRUE(game.Until([] { return Road().isHaveBoost; }, 2));
    Put(RunShare::Die);
    EXPECT_TRUE(game.Until([] { return !Road().isHaveBoost; }, 2));
    Play(1);
    EXPECT_TRUE(Road().IsMoving());
    EXPECT_GT(Road().timeusingBoost, 0);
}

TEST_F(Run, ALaneATapAndNoneTwice)
{
    Begin();
    const auto tapped = [this](int lane, double seconds)
    {
        Road().ClickLine(lane);
        Play(seconds);
        return Road().line;
    };
    EXPECT_EQ(tapped(3, 0.3), 3);
    EXPECT_EQ(tapped(1, 0.1), 1); // on its way to the middle
    EXPECT_EQ(tapped(1, 0.3), 2);
    EXPECT_EQ(tapped(1, 0.3), 1);
}

TEST_F(Run, PaysAtItsEndAndDrivesOnByTheBeach)
{
    GameSetting::RankMinigameRun(0);
    Begin();
    const int coins = DataManager::GetWorldmapCoin(1);
    Road().claimed = {{REWARD_TYPE::COIN, 40}, {REWARD_TYPE::ROCKET, 2}};
    const int rockets = DataManager::m_DataCurrency().GetBoost(BOOST_TYPE::Rocket);
    UIController::InitUINextMinigameRun();
    EXPECT_EQ(DataManager::GetWorldmapCoin(1), coins + 40);
    EXPECT_EQ(DataManager::m_DataCurrency().GetBoost(BOOST_TYPE::Rocket), rockets + 2);
    EXPECT_EQ(GameSetting::RankMinigameRun(), 1);
    Play(3);
    game.Tap("claim");
    ASSERT_TRUE(game.Until([] { return !NextMinigameRun::Instance; }, 5));
    Play(1);
    EXPECT_TRUE(Road().RankGame.at(1)->Active());
    EXPECT_TRUE(game.CanTap("play"));
}

TEST_F(Run, StandsStillWhileThePlayerIsAsked)
{
    Begin();
    const float time = Road().timeplay;
    game.Back();
    Play(3);
    EXPECT_NEAR(Road().timeplay, time, 0.1);
    game.Tap("stay");
    Play(0.5);
    EXPECT_TRUE(Road().IsMoving());
}

// Level 7 also has a booster's lesson for the same occasion, which never comes up there.
TEST_F(Run, TeachesItsOwnLessonOnceNobodyIsAsked)
{
    SetLevel(7);
    TutorialManage::isOff = false;
    Begin();
    game.Back();
    Play(3);
    EXPECT_FALSE(TutorialManage::isTutorial);
    game.Tap("stay");
    for (int step = 0; step < 2; ++step)
    {
        ASSERT_TRUE(game.Until([this] { return game.CanTap("Tutorial/pointers/tap"); }, 5)) << step;
        EXPECT_FALSE(Road().IsMoving());
        game.Tap("Tutorial/pointers/tap");
    }
    EXPECT_TRUE(TutorialManage::HasTutorial("TutorialMinigameRun1"));
    EXPECT_TRUE(game.Until([] { return Road().IsMoving(); }, 5));
}

TEST_F(Run, AsksWhoeverComesBackToItsWindow)
{
    Begin();
    World::Pause(true);
    World::Pause(false);
    EXPECT_TRUE(UIQuitMinigame::Instance);
    EXPECT_FALSE(Road().IsMoving());
}

TEST_F(Run, CanBeLeftBeforeItsNextRound)
{
    Begin();
    Road().isWin = true;
    UIController::InitUINextMinigameRun();
    Play(3);
    game.Tap("claim");
    ASSERT_TRUE(game.Until([this] { return game.CanTap("play"); }, 5));
    game.Back();
    EXPECT_TRUE(UIQuitMinigame::Instance);
}
