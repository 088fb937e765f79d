/*
 * Draws figures with a simulated finger, from the bare rules of a Stroke up to the scene in which
 * they are played. Draw opens a figure by its level and leads the finger along the corners of its
 * way. Results are read from the board's isWinGame, from the win and lose controllers once they
 * exist, and from the current scene.
 */
#include "foundation/AudioConstant.h"
#include "foundation/GameUtils.h"
#include "minigames/Finger.h"
#include "minigames/RunningMiniGames.h"
#include "minigames/TableGameDraw.h"
#include "minigames/draw/LineDrawControl.h"
#include "minigames/draw/LoseDrawController.h"
#include "minigames/draw/WinDrawControl.h"
#include "scene/Scenes.h"

namespace
{
class Draw : public RunningMiniGames
{
protected:
    void Open(int level)
    {
        // Set before the scene opens, so that the board finds its figure when it loads.
        GameSetting::IDGameDraw = level;
        Scenes::Open("MiniGameRun");
        Play(1);
    }
    static LineDrawControl& Board() { return *LineDrawControl::Instance; }
    static std::size_t Corners() { return Board().figure->way->points.size(); }
    static Vec2 Corner(std::size_t number)
    {
        const auto way = Board().figure->way;
        // The points are relative to the way's own object, so they are converted before the finger
        // gets them.
        return way->Object()->ToWorld(way->points.at(number));
    }
    // Leaves the finger down, so that the caller decides when it is lifted. DrawTo(2) goes down at
    // corner 0 and moves to corners 1 and 2, six frames for each line.
    void DrawTo(std::size_t corner, int framesEach = 6)
    {
        finger.Down(Corner(0));
        for (std::size_t next = 1; next <= corner; ++next)
            finger.MoveTo(Corner(next), framesEach);
    }
    void Win()
    {
        DrawTo(Corners() - 1);
        // A failed ASSERT leaves this helper but not the test that called it.
        ASSERT_TRUE(game.Until([] { return static_cast<bool>(WinDrawControl::Instance); }, 3));
    }

    Finger finger{game};
};
}

TEST(Stroke, TakesEachLineOnceWhicheverWay)
{
    Stroke stroke;
    // Written one after the other, 1 and 12 give 112, and so do 11 and 2. Lines told apart by such
    // a key would make the last one look drawn already.
    for (const auto& [a, b] : {std::pair{1, 12}, {12, 11}, {11, 2}})
        stroke.AddLine(a, b);
    stroke.Begin(1);
    EXPECT_FALSE(stroke.Enter(2)); // not joined
    EXPECT_TRUE(stroke.Enter(12));
    // The corners are joined, but their line is used up. The refusal leaves the stroke at 12, from
    // where 11 can still be entered.
    EXPECT_FALSE(stroke.Enter(1));
    EXPECT_TRUE(stroke.Enter(11));
    EXPECT_FALSE(stroke.IsComplete());
    EXPECT_TRUE(stroke.Enter(2)); // 11 and 2 read like 1 and 12
    EXPECT_TRUE(stroke.IsComplete());
}

TEST_F(Draw, EveryFigureIsDrawnInOneStroke)
{
    for (const ItemGameDraw& row : GameConfigManager::Instance->tableGameDraw.datas)
    {
        Open(row.ID);
        DrawTo(Corners() - 1, row.ID % 2 == 0 ? 1 : 8); // also by a finger that is quicker than the frames
        // Asked before the finger is lifted: reaching the last corner is what wins.
        EXPECT_TRUE(Board().isWinGame) << "figure " << row.ID;
        finger.Up();
    }
}

TEST_F(Draw, AFingerLiftedTooEarlyTriesAgain)
{
    Open(3);
    DrawTo(2);
    // A second touch comes and goes while the first is still held; it must not end the stroke.
    for (const InputKind kind : {InputKind::Down, InputKind::Up}) // the palm
        Input::Push({.kind = kind, .touch = 1, .at = {10, 10}});
    Play();
    EXPECT_FALSE(LoseDrawController::Instance);
    finger.Up();
    ASSERT_TRUE(LoseDrawController::Instance);
    Play(1);
    game.Tap("retry");
    Play(1);
    Win();
}

// A loss silences everything else for a moment.
TEST_F(Draw, IsHeardAgainAfterALoss)
{
    for (const char* way : {"retry", "quit"})
    {
        Open(3);
        DrawTo(2);
        finger.Up();
        // The loss silences the sound as soon as the finger is lifted, so both ways out have to
        // bring it back.
        ASSERT_EQ(AudioConstant::audioState, AudioConstant::AudioState::Pause);
        Play(1);
        game.Tap(way);
        Play(1);
        EXPECT_EQ(AudioConstant::audioState, AudioConstant::AudioState::Playing) << way;
    }
}

TEST_F(Draw, PaysTheFirstTimeOnlyAndReturnsToTheMap)
{
    GameSetting::rewardCoin = 200;
    GameSetting::rewardGem = 5;
    const int coins = DataManager::GetWorldmapCoin(1), gems = DataManager::m_DataCurrency().CurrentGem();
    Open(2);
    Win();
    // The win itself pays, before claim is tapped.
    EXPECT_EQ(DataManager::GetWorldmapCoin(1), coins + 200);
    EXPECT_EQ(DataManager::m_DataCurrency().CurrentGem(), gems + 5);
    EXPECT_EQ(DataManager::GetTutorial("DrawCompleted2"), 1);
    Play(2);
    game.Tap("claim");
    EXPECT_TRUE(game.Until([] { return Scenes::Current() == "MapHos1"; }, 10));
}

TEST_F(Draw, TheHintEndsWithATouchOrByItself)
{
    GameSetting::TutDraw(0);
    Open(1);
    EXPECT_TRUE(Board().figure->IsTutorial());
    finger.Tap(Corner(0)); // no line, and no loss either
    EXPECT_FALSE(Board().figure->IsTutorial());
    EXPECT_FALSE(LoseDrawController::Instance);

    // The hint is asked for again, and this time nothing touches the board: it has to end by
    // itself, be remembered as seen and leave the figure drawable.
    GameSetting::TutDraw(0);
    Open(1);
    Play(8);
    EXPECT_EQ(GameSetting::TutDraw(), 1);
    Win();
}

TEST_F(Draw, AFingerLiftedAfterLeavingLosesNothing)
{
    Open(3);
    DrawTo(2);
    // The finger is still down when the board is left, so its lift arrives while the scene is on
    // its way out. It would otherwise count as a stroke broken off.
    Board().Leave();
    finger.Up();
    ASSERT_TRUE(game.Until([] { return Scenes::Current() == "MapHos1"; }, 10));
    EXPECT_FALSE(LoseDrawController::Instance);
}
