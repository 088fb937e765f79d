/*
 * Opens the hub of mini-games and checks which tabs and boards it offers. What it shows depends on
 * the player's level, the switches in the game's configuration and the saved keys of won boards.
 * The tests therefore set these first, call OpenHub and then read the cards.
 */
#include "foundation/TableGameConfig.h"
#include "minigames/MiniGameCard.h"
#include "minigames/RunningMiniGames.h"
#include "minigames/SelectMiniGameController.h"

namespace
{
class MiniGameHub : public RunningMiniGames
{
protected:
    static TableGameConfig& Config() { return GameConfigManager::Instance->tableGameConfig; }
    static SelectMiniGameController& Games() { return *SelectMiniGameController::Instance; }
    static Ref<MiniGameCard> Card(std::size_t number)
    {
        // Counts from 0, so Card(0) belongs to LevelMiniGame1.
        return Games().Page(MiniGameTab::PullPin).cards.at(number)->Get<MiniGameCard>();
    }
    static Ref<MiniGameCard> Look(std::size_t number) { return Card(number)->Get<MiniGameCard>(); }

    void OpenHub(int level)
    {
        SetLevel(level);
        UIController::InitUISelectMiniGame();
        Play(2);
    }
};
}

TEST_F(MiniGameHub, OpensNoTabThatIsSwitchedOff)
{
    // ShowPullpin is left alone, so its tab is the one that remains to be opened.
    Config().ShowASMR = Config().ShowDraw = Config().ShowEndless = Config().ShowRunner = 0;
    OpenHub(25);
    EXPECT_TRUE(Games().Page(MiniGameTab::PullPin).panel->Active());
    EXPECT_FALSE(Games().Page(MiniGameTab::Draw).panel->Active());
    EXPECT_FALSE(Games().Page(MiniGameTab::Draw).button->Object()->Active());
}

TEST_F(MiniGameHub, ASaveCanClaimNoMoreWinsThanThereAreGames)
{
    // No save can have earned this many wins; the update has to come to an end all the same and
    // still mark the first board.
    DataManager::m_DataCurrency().TotalLevelMiniGamePullPin(std::numeric_limits<int>::max());
    SelectMiniGameController::UpdateKeyMinigame(); // at each start of an old save
    EXPECT_TRUE(SelectMiniGameController::HasKey("LevelMiniGame1"));
}

TEST_F(MiniGameHub, ASaveThatKnowsWhichGamesAreWonIsLeftAsItIs)
{
    for (const char* const won : {"LevelMiniGame1", "LevelMiniGame11", "LevelMiniGame12"})
        DataManager::SetTutorial(won, 1);
    // The count says 4, but the wins are boards 1, 11 and 12. Marking the first boards by the
    // count would add LevelMiniGame2, which was not won.
    DataManager::m_DataCurrency().TotalLevelMiniGamePullPin(4);
    Preferences::DeleteKey("UpdateKeyMinigame"); // as on a device that has just taken it over
    OpenMap();
    EXPECT_FALSE(SelectMiniGameController::HasKey("LevelMiniGame2"));
}

TEST_F(MiniGameHub, SaysWhatOpensSoon)
{
    // With 2 the tab can be tapped but announces its games instead of listing them.
    Config().ShowPullpin = 2;
    OpenHub(25);
    game.Tap("btnPullpin");
    EXPECT_TRUE(Games().objCommingSoon->Active());
    EXPECT_TRUE(Games().Page(MiniGameTab::PullPin).cards.size() <= 1);
}

TEST_F(MiniGameHub, OpensOneBoardAfterAnother)
{
    DataManager::SetTutorial("LevelMiniGame1", 1);
    OpenHub(35);
    EXPECT_TRUE(Look(0)->objtick->Active());
    EXPECT_TRUE(Look(0)->btnPlay->Object()->Active()); // can be played again
    EXPECT_TRUE(Look(1)->btnPlay->Object()->Active());
    // At level 35 with board 1 won, board 2 is next and board 3 has to wait for it. The fourth
    // card is locked by level, as 42 is not reached yet.
    EXPECT_FALSE(Look(2)->btnPlay->Object()->Active());
    EXPECT_TRUE(Look(2)->txtcontent->Active());
    EXPECT_TRUE(Look(3)->imgLock->Active());
    EXPECT_EQ(Look(3)->txtUnlock->Text(), "Opens in Palm Beach, level 42");
}

TEST_F(MiniGameHub, AReplayedBoardOffersNoReward)
{
    DataManager::SetTutorial("LevelMiniGame1", 1);
    OpenHub(12);
    Look(0)->btnPlay->Click();
    EXPECT_TRUE(GameSetting::isCompleted);
    // Both amounts are cleared, so a replay has nothing to promise.
    EXPECT_EQ(GameSetting::RewardNum, (std::vector{0, 0}));
}
