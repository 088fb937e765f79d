/*
 * Follows the mini-games that the map offers in place of a level: when one comes up, what it pays,
 * and how the map looks afterwards. MiniGameOffers opens the map at a level, starts the offer
 * through the Play button and the info window, and then checks that nothing of the game is left
 * over the map. Other tests ask MiniGameOffer directly, after setting levels, skips and won boards
 * in the save.
 */
#include "map/MiniGameOffer.h"
#include "map/TableGamePullPin.h"
#include "minigames/PlayedBoard.h"
#include "minigames/UIInfoMinigame.h"
#include "minigames/UIPullPinGamePlay.h"

namespace
{
class MiniGameOffers : public PlayedBoard
{
protected:
    MiniGameOffers()
    {
        HireAll();
        GameSetting::GetCurrentSceneMap();
    }

    void OpenMapAt(int level)
    {
        SetLevel(level);
        OpenMap();
        game.Until([this] { return game.CanTap("btnPlay"); });
        Play(1);
    }
    void PlayOffer()
    {
        // While an offer is up, the map's Play opens the info window, and the button in there
        // starts the board.
        game.Tap("btnPlay");
        Play(1);
        game.Tap("UIInfoMiniGame/window/buttons/play");
        ASSERT_TRUE(game.Until([] { return PullPinGameController::Instance && Game().isPLay; }, 20));
    }
    // With nothing left of the game, and Play in reach.
    bool IsMapWhole()
    {
        // The wait comes first, as the game's own window and state are settled only once the map
        // is back.
        return game.Until([this] { return Scenes::Current() == "MapHos1" && game.CanTap("btnPlay"); }, 20) &&
               !UIPullPinGamePlay::Instance && GameSetting::STATE_GAME == StateGame::MAP;
    }
};
}

TEST_F(MiniGameOffers, OneIsPlayedAndPaysOnce)
{
    OpenMapAt(12);
    EXPECT_TRUE(Hub().isPlayMiniGame);
    const int coins = DataManager::GetWorldmapCoin(1), gems = DataManager::m_DataCurrency().CurrentGem();
    PlayOffer();
    Pull("0");
    ASSERT_TRUE(game.Until([this] { return game.CanTap("btnClaim"); }, 20));
    game.Tap("btnClaim");
    // Claimed by tap, by a direct call and then Back on top: the 120 coins and the gem must still
    // arrive just once.
    UIGameWinPullPin::Instance->OnClaim();
    game.Back();
    EXPECT_TRUE(IsMapWhole());
    EXPECT_EQ(DataManager::GetWorldmapCoin(1), coins + 120);
    EXPECT_EQ(DataManager::m_DataCurrency().CurrentGem(), gems + 1);
    EXPECT_FALSE(Hub().isPlayMiniGame);
}

TEST_F(MiniGameOffers, OneTapOnSkipBringsTheLevelBack)
{
    OpenMapAt(12);
    game.Tap("btnPlay");
    Play(1);
    game.Tap("UIInfoMiniGame/window/buttons/skip");
    Play(1);
    EXPECT_FALSE(Hub().isPlayMiniGame);
    EXPECT_EQ(Hub().txtLevel->Text(), "12");
    EXPECT_TRUE(game.CanTap("btnPlay"));
}

TEST_F(MiniGameOffers, OneThatWasWonIsNotOfferedOnAnotherDevice)
{
    SetLevel(12);
    ASSERT_TRUE(MiniGameOffer::CheckUnlockMiniGame());
    MiniGameOffer::Pass();
    // With the device's own mark gone, the offer has to stay away because of what the save knows.
    Preferences::DeleteKey("SkipMiniLevel12"); // which stays here
    EXPECT_FALSE(MiniGameOffer::CheckUnlockMiniGame());
    SetLevel(22);
    EXPECT_TRUE(MiniGameOffer::CheckUnlockMiniGame());
}

TEST_F(MiniGameOffers, ComeAtTheirLevelsAndLaterAfterASkip)
{
    // Asks anew at each call, so the same levels can be compared under different skips.
    const auto levels = []
    {
        std::vector<int> offered;
        for (int level = 10; level <= 25; ++level)
        {
            SetLevel(level);
            if (MiniGameOffer::CheckUnlockMiniGame())
                offered.push_back(level);
        }
        return offered;
    };
    // Without skips the offers come at 12 and 22. A first skip at 12 moves the next to 15, three
    // levels on; a second at 15 moves it to 21, six levels on. Level 22 makes no offer of its own
    // meanwhile.
    EXPECT_EQ(levels(), (std::vector{12, 22}));
    DataCommon& common = DataManager::GetDataModel().common;
    common.SetInt("countSkip1", 1);
    common.SetInt("LevelSkip1", 12);
    EXPECT_EQ(levels(), std::vector{15});
    common.SetInt("countSkip1", 2);
    common.SetInt("LevelSkip1", 15);
    EXPECT_EQ(levels(), std::vector{21});
}

// Where only endless levels are left, Play leads to those.
TEST_F(MiniGameOffers, HelpWhoHasNoLivesWhileThereAreLevels)
{
    DataManager::m_DataCurrency().CurrentHeart(0);
    for (const auto& [level, helps] : {std::pair{30, true}, {41, false}})
    {
        SetLevel(level);
        EXPECT_EQ(MiniGameOffer::CheckUnlockMiniGame(), helps) << level;
    }
}

TEST_F(MiniGameOffers, WithoutARowAreTheNextBoard)
{
    DataManager::SetTutorial("LevelMiniGame1", 1);
    // Levels 22 and 32 lead to boards 2 and 3. Level 15 gets the first board not yet won, which is
    // 2 as long as only board 1 is done.
    EXPECT_EQ(MiniGameOffer::GameFor(22), 2);
    EXPECT_EQ(MiniGameOffer::GameFor(32), 3);
    EXPECT_EQ(MiniGameOffer::GameFor(15), 2);
    for (const ItemGamePullPin& row : GameConfigManager::Instance->tableGamePullPin.datas)
        DataManager::SetTutorial("LevelMiniGame" + std::to_string(row.Level), 1);
    // With all boards won there is none left to offer, which is told by 0.
    EXPECT_EQ(MiniGameOffer::GameFor(15), 0);
}

TEST_F(MiniGameOffers, LeaveTheMapWholeHoweverTheyEnd)
{
    OpenMapAt(12);
    PlayOffer();
    game.Tap("btnHome");
    Play(1);
    game.Tap("btnCancel");
    EXPECT_TRUE(IsMapWhole()) << "from the pause";

    PlayOffer();
    // The loss is called directly, so the test doesn't depend on a wrong pin.
    Game().LoadGameLoseFloor();
    Play(2.5);
    game.Tap("btnSkip");
    EXPECT_TRUE(IsMapWhole()) << "lost";
    // Skipping after a loss keeps the offer, unlike skipping in the info window before the game.
    EXPECT_TRUE(Hub().isPlayMiniGame);
}
