#include "minigames/Finger.h"
#include "minigames/PullPinGameController.h"
#include "minigames/RunningMiniGames.h"
#include "minigames/UIGameWinPullPin.h"
#include "minigames/UIQuitMinigame.h"
#include "minigames/care/ActionMinigame.h"
#include "minigames/care/MiniGameManager.h"
#include "minigames/care/MiniGamePlayController.h"

namespace
{
class LittleScenes : public RunningMiniGames
{
protected:
    LittleScenes() { GameSetting::GetCurrentSceneMap(); }

    void Open(int scene)
    {
        GameSetting::PinMode = 0;
        GameSetting::PinLevel = scene;
        Scenes::Open("MiniGame");
        Play(0.3);
    }
    static MiniGamePlayController& Things() { return *MiniGamePlayController::Instance; }
    static bool IsWon() { return static_cast<bool>(UIGameWinPullPin::Instance); }
    void FollowHand()
    {
        const auto hand = MiniGameManager::Instance->animHand;
        while (game.Until([&] { return hand->Active() || IsWon(); }, 5) && !IsWon())
            finger.Tap(hand->Position());
    }
    void Bring(std::size_t number)
    {
        const auto thing = Things().things.at(number);
        finger.Down(thing->Object()->Position());
        finger.MoveTo(thing->objCollider->Position(), 10);
        finger.Up();
    }

    Finger finger{game};
};
}

TEST_F(LittleScenes, AreWonByFollowingTheHand)
{
    for (const int scene : {1, 2, 3, 4, 6, 7, 8, 10, 11, 12, 14})
    {
        Open(scene);
        ASSERT_TRUE(MiniGameManager::Instance);
        FollowHand();
        EXPECT_TRUE(IsWon()) << "scene " << scene;
    }
}

TEST_F(LittleScenes, AreWonByBringingEveryThingToItsPlace)
{
    for (const int scene : {5, 9, 13})
    {
        Open(scene);
        for (std::size_t thing = 0; thing < Things().things.size(); ++thing)
        {
            Bring(thing);
            Play(1.5);
        }
        EXPECT_TRUE(game.Until(IsWon, 4)) << "scene " << scene;
    }
}

TEST_F(LittleScenes, TheHandGoesToBedWithTheTeddy)
{
    Open(12);
    const auto hand = MiniGameManager::Instance->animHand;
    const auto isShown = [&] { return hand->Active(); };
    for (int tap = 0; tap < 4; ++tap)
    {
        ASSERT_TRUE(game.Until(isShown, 5)) << tap;
        finger.Tap(hand->Position());
    }
    ASSERT_TRUE(game.Until(isShown, 5));
    const auto teddy = PullPinGameController::Instance->levelPin->FindDeep("teddy");
    EXPECT_LT(Distance(hand->Position(), teddy->Position()), 0.1f);
}

TEST_F(LittleScenes, AThingBroughtTooEarlyWaitsForItsTurn)
{
    Open(5);
    Bring(2);
    Play(2);
    EXPECT_EQ(Things().StepsDone(), 0);
    Bring(0);
    Play(2);
    Bring(1);
    EXPECT_TRUE(game.Until(IsWon, 6));
}

TEST_F(LittleScenes, BeginAnewAfterTheyWereLeft)
{
    Open(5);
    Bring(0);
    Play(2);
    game.Tap("btnHome");
    Play(1);
    game.Tap("leave");
    ASSERT_TRUE(game.Until([] { return Scenes::Current() == "MapHos1"; }, 10));
    Open(5);
    EXPECT_EQ(Things().StepsDone(), 0);
}

TEST_F(LittleScenes, KeepTheBestPartForTheTestersList)
{
    DataManager::GetDataModel().tutorial.SetFloat("MiniLevelComplete:2", 30);
    GameSetting::IDMiniGame = 2;
    Open(3);
    const auto hand = MiniGameManager::Instance->animHand;
    const auto best = [] { return DataManager::GetDataModel().tutorial.GetFloat("MiniLevelComplete:2"); };
    for (const float percent : {30.f, 33.f}) // one of six taps, and two of them
    {
        ASSERT_TRUE(game.Until([&] { return hand->Active(); }, 5));
        finger.Tap(hand->Position());
        Play(1.5);
        EXPECT_EQ(best(), percent);
    }
}

TEST_F(LittleScenes, ATapBesideTheQuestionGoesOn)
{
    Open(1);
    for (int time = 0; time < 2; ++time)
    {
        game.Tap("btnHome");
        Play(1);
        ASSERT_TRUE(UIQuitMinigame::Instance) << time;
        game.Tap("UIQuitMinigame/dim");
        Play(1);
        EXPECT_FALSE(PullPinGameController::Instance->isPause);
    }
    FollowHand();
    EXPECT_TRUE(IsWon());
}

TEST_F(LittleScenes, NothingIsWonBehindTheQuestion)
{
    Open(5);
    for (const std::size_t thing : {0, 1})
    {
        Bring(thing);
        Play(2);
    }
    const auto last = Things().things.at(2);
    finger.Down(last->Object()->Position());
    game.Back();
    finger.MoveTo(last->objCollider->Position(), 10);
    finger.Up();
    Play(5);
    EXPECT_FALSE(IsWon());
    game.Back();
    Play(1);
    Bring(2);
    EXPECT_TRUE(game.Until(IsWon, 6));
}
