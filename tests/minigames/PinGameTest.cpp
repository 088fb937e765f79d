/*
 * Checks the rules around a board of pins: counting, pausing, retrying, paying and leaving at an
 * awkward moment. The tests open a board, pull pins and read the flags and counters of
 * PullPinGameController. The goal count, the isWin flag and the win window follow one another with
 * pauses between them, and several tests step into those gaps.
 */
#include "foundation/TableGameConfig.h"
#include "minigames/MoveLuckyMini.h"
#include "minigames/PlayedBoard.h"
#include "minigames/UIPullPinRestart.h"
#include "minigames/pins/PullPinItem.h"
#include "physics/Contact.h"

namespace
{
class PinGame : public PlayedBoard
{
protected:
    PinGame() { GameSetting::GetCurrentSceneMap(); }

    static Ref<PullPinItem> Item(std::size_t number) { return PullPinBase::Instance->lstAllItem.at(number); }
    void Win()
    {
        // Fits boards that pin 0 wins. Given as text, Pull also waits for calm; Pull(0) with a
        // number just taps, which leaves a test free to step in while pills fly.
        Pull("0");
        ASSERT_TRUE(game.Until([] { return static_cast<bool>(UIGameWinPullPin::Instance); }, 10));
        Play(3);
    }
};
}

TEST_F(PinGame, CountsABouncingPillOnce)
{
    OpenBoard(false, 1);
    const Contact floor{Game().levelPin->FindDeep("cup")->Find("floor")};
    // The same pill reports the same floor three times but may count once.
    for (int bounce = 0; bounce < 3; ++bounce)
        Item(0)->OnContact(floor);
    EXPECT_EQ(Game().countItemReal, 1);
}

TEST_F(PinGame, StandsStillWhilePaused)
{
    OpenBoard(false, 1);
    Pull(0);
    // Long enough for the pill to be moving when the game is paused, so that a place that stays
    // the same means something.
    Play(0.6);
    game.Tap("btnHome");
    Play(0.1);
    const Vec2 place = Item(0)->Object()->Position();
    Play(10);
    EXPECT_EQ(Item(0)->Object()->Position(), place);
    EXPECT_FALSE(Game().isLose);

    game.Back();
    EXPECT_TRUE(game.Until([] { return Game().isWin; }, 10));
}

TEST_F(PinGame, CantBePausedOnceTheLastPillFlies)
{
    OpenBoard(false, 1);
    Pull(0);
    ASSERT_TRUE(game.Until([] { return Game().countItemReal >= GameSetting::PinGoal; }, 10));
    // The goal is reached but the win isn't declared yet. In this gap neither the button nor Back
    // may pause, or the pause window would meet the win.
    ASSERT_FALSE(Game().isWin);
    game.Tap("btnHome");
    game.Back();
    EXPECT_FALSE(Game().isPause);
    ASSERT_TRUE(game.Until([] { return static_cast<bool>(UIGameWinPullPin::Instance); }, 10));
    EXPECT_FALSE(UIPullPinRestart::Instance);
}

TEST_F(PinGame, ATryLeavesNothingToTheNextOne)
{
    OpenBoard(false, 3);
    // Pin 0 loses this board and pin 1 wins it, so the retry starts with a fall from the lost try
    // still to be forgotten.
    Pull(0);
    ASSERT_TRUE(game.Until([] { return static_cast<bool>(UIGameLosePullPin::Instance); }, 10));
    Play(1);
    game.Tap("btnRetry");
    Play(8); // the pin that was pulled before would have counted by now
    EXPECT_TRUE(Game().isPLay);
    EXPECT_EQ(Game().countItemFake, 0);
    Pull("1");
    EXPECT_TRUE(game.Until([] { return Game().isWin; }, 5));
}

// Its helpers are gone, and most pins are still in.
TEST_F(PinGame, ABoardThatCantBeWonAnyMoreSaysSo)
{
    OpenBoard(true, 13);
    Pull("1");
    // Nothing is decided when the pills have come to rest; the loss has to come without another
    // pull.
    ASSERT_FALSE(Game().isLose);
    EXPECT_TRUE(game.Until([] { return Game().isLose; }, 10));
}

TEST_F(PinGame, TheLuckyBarOnlyAdds)
{
    GameConfigManager::Instance->tableGameConfig.ControlMiniGame_ABTest = 1;
    OpenBoard(false, 1);
    // All factors are equal, so it doesn't matter where the needle stops. Half of 120 would be 60,
    // yet the full 120 must be paid.
    GameSetting::ListBonusReward = {0.5f, 0.5f, 0.5f, 0.5f, 0.5f};
    const int coins = DataManager::GetWorldmapCoin(1);
    Win();
    game.Tap("btnClaim2");
    EXPECT_EQ(DataManager::GetWorldmapCoin(1), coins + 120);
    Play(0.6);
    EXPECT_EQ(UIGameWinPullPin::Instance->btnClaim2->Object()->Scale(), Vec2()) << "its work is done";
}

TEST_F(PinGame, TheLuckyBarMultipliesWhatItsNeedleShows)
{
    GameConfigManager::Instance->tableGameConfig.ControlMiniGame_ABTest = 1;
    OpenBoard(false, 1);
    GameSetting::ListBonusReward = {1.5f, 1.5f, 1.5f, 1.5f, 1.5f};
    const int coins = DataManager::GetWorldmapCoin(1), gems = DataManager::m_DataCurrency().CurrentGem();
    Win();
    // 120 coins times 1.5 are 180, wherever the needle stops; the one gem becomes 1.5 and is paid
    // as 1.
    EXPECT_EQ(UIGameWinPullPin::Instance->txtCoin->Text(), "180");
    game.Tap("btnClaim2");
    EXPECT_EQ(DataManager::GetWorldmapCoin(1), coins + 180);
    EXPECT_EQ(DataManager::m_DataCurrency().CurrentGem(), gems + 1); // 1.5 is cut, not rounded
}

TEST_F(PinGame, AReplayPaysNothing)
{
    OpenBoard(false, 1);
    GameSetting::isCompleted = true;
    const int coins = DataManager::GetWorldmapCoin(1);
    Win();
    EXPECT_EQ(DataManager::GetWorldmapCoin(1), coins);
    EXPECT_EQ(DataManager::m_DataCurrency().TotalLevelMiniGamePullPin(), 1);
}

TEST_F(PinGame, BackPausesAndGoesOn)
{
    OpenBoard(false, 1);
    // The first Back opens the pause window, the second closes it and lets the game go on.
    game.Back();
    Play(1);
    EXPECT_TRUE(UIPullPinRestart::Instance);
    game.Back();
    Play(1);
    EXPECT_FALSE(UIPullPinRestart::Instance);
    EXPECT_FALSE(Game().isPause);
}

TEST_F(PinGame, APillThatLandsLateCountsForNothing)
{
    OpenBoard(false, 1);
    Pull(0);
    ASSERT_TRUE(game.Until([] { return Game().countItemReal >= GameSetting::PinGoal; }, 10));
    // Retried between the last counted pill and the win, which must not be declared on the new
    // try.
    Game().RetryGame();
    Play(4);
    EXPECT_FALSE(Game().isWin);
    EXPECT_FALSE(UIGameWinPullPin::Instance);
}

TEST_F(PinGame, AnEndThatWasOnItsWayDoesntComeUpOnTheMap)
{
    OpenBoard(false, 1);
    Pull(0);
    ASSERT_TRUE(game.Until([] { return Game().isWin; }, 10));
    // Stops after the win is declared but before its window opens, so that quitting has a pending
    // window to call off.
    Play(2.3);
    Game().QuitGameplay();
    Play(3);
    EXPECT_FALSE(UIGameWinPullPin::Instance);
}
