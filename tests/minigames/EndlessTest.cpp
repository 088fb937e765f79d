/*
 * Starts endless runs from their cards and checks free runs, gem price, stars, restarts and the
 * way home. EndlessCards sets the player's level, opens the map and the hub on top of it, and
 * finds the card of a hospital. A card starts the run, EndlessPrice::Pay takes the price once the
 * run begins, and LevelWin::Settle books the win; the tests call these last two themselves where
 * they check the counts.
 */
#include "foundation/TYPE_ECONOMY.h"
#include "levelflow/GameWinController.h"
#include "levelflow/LevelWin.h"
#include "map/HospitalWay.h"
#include "minigames/RunningMiniGames.h"
#include "minigames/SelectMiniGameController.h"
#include "minigames/endless/EndlessPrice.h"
#include "minigames/endless/ItemEndLess.h"
#include "storage/Preferences.h"

namespace
{
class EndlessCards : public RunningMiniGames
{
protected:
    void Open(int level)
    {
        HireAll();
        SetLevel(level);
        GameSetting::isCheckAutoShowPopup = true;
        OpenMap();
        UIController::InitUISelectMiniGame();
        Play(0.5);
    }
    static ItemEndLess& Card(std::size_t hospital)
    {
        // Hospitals count from 1 and cards from 0: hospital 4 has the card at index 3.
        return *SelectMiniGameController::Instance->Page(MiniGameTab::Endless)
                    .cards.at(hospital - 1)
                    ->Get<ItemEndLess>();
    }
    static TableEndLess& Counts() { return DataManager::GetDataModel().tableEndLess; }
    static DataCurrency& Purse() { return DataManager::m_DataCurrency(); }
    static void SetGems(int gems) { Purse().SetGem(gems, TYPE_ECONOMY::EARN, "", "", false); }
};
}

TEST_F(EndlessCards, CountFreeRunsOfTheLastTierReached)
{
    Counts().SetInt("NumFree115", 1); // all of the first one
    Open(20);
    EXPECT_FALSE(Card(1).isCheckFree);
    // Open runs twice in this test, so the popups of the first pass are closed before the next.
    UIController::Instance->ClearAllPopWindows();
    Open(35);
    // Level 20 was counted under NumFree115. At level 35 another key applies, whose free run is
    // still unused.
    EXPECT_EQ(Card(1).keyData, "NumFree130");
    EXPECT_TRUE(Card(1).isCheckFree);
    EXPECT_TRUE(Card(2).objLock->Active());
}

TEST_F(EndlessCards, TakeGemsWhenTheRunBeginsAndOnlyOnce)
{
    Counts().SetInt("NumFree115", 1);
    SetGems(10);
    Open(20);
    Card(1).ClicKGemStartMinigame();
    Play(5);
    // Choosing the card and loading the run cost nothing yet.
    EXPECT_EQ(Purse().CurrentGem(), 10);
    EXPECT_TRUE(EndlessPrice::Pay());
    EXPECT_EQ(Purse().CurrentGem(), 0);
    // Succeeds with an empty purse, which shows that the run counts as paid for.
    EXPECT_TRUE(EndlessPrice::Pay()); // another try
    LevelWin::Settle();
    // A run paid with gems leaves the count of free runs as it was.
    EXPECT_EQ(Counts().GetInt("NumFree115"), 1);
}

TEST_F(EndlessCards, AWonFreeRunIsUsedUp)
{
    Open(20);
    Card(1).ClicKStartFree();
    Play(5);
    EXPECT_TRUE(GameSetting::isMiniEndLess());
    EXPECT_TRUE(EndlessPrice::Pay());
    LevelWin::Settle();
    EXPECT_EQ(Counts().GetInt("NumFree115"), 1);
}

TEST_F(EndlessCards, TheEndShowsTheStarsThatWereReached)
{
    Open(20);
    Card(1).ClicKStartFree();
    Play(5);
    // Serves as the number of stars here: 1 lights the first and leaves the other two dull.
    GameSetting::isAddCoinGemMinigame = 1;
    UIController::InitUIGameWin();
    const auto& stars = GameWinController::Instance->stars;
    EXPECT_EQ(stars.at(0)->Sprite().name, "ui/star-large");
    EXPECT_EQ(stars.at(1)->Sprite().name, "ui/star-large-dull");
    EXPECT_EQ(stars.at(2)->Sprite().name, "ui/star-large-dull");
}

TEST_F(EndlessCards, ARestartedRunHasNoStarsYet)
{
    Open(20);
    Card(1).ClicKStartFree();
    // The run begins behind two windows, and the button of each is waited for before it is tapped.
    game.Until([this] { return game.CanTap("UIUpgrade1/play"); }, 20);
    game.Tap("UIUpgrade1/play");
    game.Until([this] { return game.CanTap("UISellectLevel/window/buttons/play"); }, 20);
    game.Tap("UISellectLevel/window/buttons/play");
    ASSERT_TRUE(game.Until([] { return GameSetting::LevelRuns(); }, 20));
    // Set while the level runs, so that the restart has something to clear.
    GameSetting::isAddCoinGemMinigame = 2;
    for (const char* const button :
         {"UIGameplay/pause", "UIGamePause/window/leave/restart", "UIRestartGameplay/window/confirm"})
    {
        ASSERT_TRUE(game.Until([&] { return game.CanTap(button); }, 5)) << button;
        game.Tap(button);
    }
    Play(3);
    EXPECT_TRUE(GameSetting::isMiniEndLess());
    EXPECT_EQ(GameSetting::isAddCoinGemMinigame, 0);
}

TEST_F(EndlessCards, ChangeNothingWhereThePackIsMissing)
{
    // Unlocked and with a high level, so that the missing pack is what stops the run.
    DataManager::GetDataWorldmap(1).HospitalUnlocked(4);
    Open(200);
    Preferences::DeleteKey("DownloadBundleHos4");
    GameSetting::IDHospital(1);
    Card(4).ClicKStartFree();
    // A refused start must not have switched the hospital beforehand.
    EXPECT_EQ(GameSetting::IDHospital(), 1);
    EXPECT_FALSE(GameSetting::isMiniEndLess());
}

TEST_F(EndlessCards, WhoEndsTheGameDuringARunIsAtHomeAgain)
{
    DataManager::GetDataWorldmap(1).HospitalUnlocked(2);
    // Home is hospital 2, while the card below starts a run in hospital 1. During the run the
    // current hospital is 1, but the saved one stays 2, and cancelling leads back there.
    GameSetting::IDHospital(2);
    Open(80);
    Card(1).ClicKStartFree();
    Play(5);
    EXPECT_EQ(GameSetting::IDHospital(), 1);
    EXPECT_EQ(Preferences::GetInt("CurrentHosp"), 2); // where the next start begins
    EXPECT_TRUE(HospitalWay::CancelRun());
    ASSERT_TRUE(game.Until([] { return Scenes::Current() == "MapHos2"; }, 10));
    EXPECT_EQ(GameSetting::IDHospital(), 2);
}
