#include "RunningLevel.h"
#include "audio/SoundSource.h"
#include "draw/FrameBudget.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/TableGameConfig.h"
#include "levelflow/EndLessLevels.h"
#include "levelflow/GameLoseController.h"
#include "levelflow/GameWinController.h"
#include "levelflow/LevelWin.h"
#include "levelflow/QuitGameplayController.h"
#include "levelflow/RestartGameplayController.h"
#include "levelflow/SellectLevel.h"
#include "map/TopbarMapController.h"
#include "offers/PiggyBankManager.h"
#include "popups/EffectController.h"
#include "popups/LoadingController.h"
#include "scene/Scenes.h"
#include "services/Analytics.h"

namespace
{
using LevelEnd = RunningLevel;
}

TEST_F(LevelEnd, AWinPaysByTheKindOfRun)
{
    struct
    {
        RunKind run;
        int stars, coins, gems;
    } const cases[] = {{RunKind::Normal, 0, 135 + 50, 3},     {RunKind::EndLess, 0, 67 + 50, 3},
                       {RunKind::MiniEndLess, 0, 67, 0},      {RunKind::MiniEndLess, 2, 67 + 30, 0},
                       {RunKind::MiniEndLess, 3, 67 + 30, 7}, {RunKind::EmergencyRush, 0, 0, 0}};
    GameConfigManager::Instance->tableGameConfig.Endlessconvertcoin = 2;
    GameSetting::CoinCusFinish = 135;
    GameSetting::rewardCoin = 50;
    GameSetting::rewardGem = 3;
    GameSetting::E_Ratio = 0.5f;
    GameSetting::rewardCoinMinigameEndLess1 = 10;
    GameSetting::rewardCoinMinigameEndLess2 = 20;
    GameSetting::rewardGemMinigameEndLess = 7;
    for (const auto& [run, stars, coins, gems] : cases)
    {
        GameSetting::Run = run;
        GameSetting::isAddCoinGemMinigame = stars;
        const LevelPay pay = LevelPay::OfThisLevel();
        EXPECT_EQ(pay.coins, coins) << static_cast<int>(run);
        EXPECT_EQ(pay.gems, gems) << static_cast<int>(run);
    }
    GameConfigManager::Instance->tableGameConfig.Endlessconvertcoin = 0;
    GameSetting::Run = RunKind::EndLess;
    EXPECT_EQ(LevelPay::OfThisLevel().coins, 50);
}

TEST_F(LevelEnd, ReportsWhatAnEndlessRunPaid)
{
    std::string gems, coins;
    Analytics::SendTo(
        [&](const std::string& event, const Analytics::Parameters& parameters)
        {
            if (event != "Minigame_TimeUp")
                return;
            gems += parameters.at("GemEarn");
            coins += parameters.at("CoinEarn");
        });
    GameSetting::Run = RunKind::MiniEndLess;
    GameSetting::isAddCoinGemMinigame = 3;
    GameSetting::rewardCoinMinigameEndLess1 = 10;
    GameSetting::rewardCoinMinigameEndLess2 = 20;
    GameSetting::rewardGemMinigameEndLess = 7;
    LevelWin::Settle();
    Analytics::SendTo({});
    EXPECT_EQ(gems, "7");
    EXPECT_EQ(coins, "30");
}

TEST_F(LevelEnd, ASecondWinPopupSettlesNothing)
{
    OpenLevel(12);
    GameSetting::CoinCusFinish = 100;
    GameSetting::collectedKey = 1;
    UIController::InitUIGameWin();
    Interface().OpenPopupWindows(UIConstants::UIGameWin, {}, {}, {}, {}, "again");
    EXPECT_EQ(Map().Level(), 13);
    EXPECT_EQ(Map().CurrentCoin(), 100 + 50); // with those for the difficulty
    EXPECT_EQ(Map().TotalKeys(), 1);
    EXPECT_EQ(Currency().TotalPoint(), 12); // eleven before, in a save that didn't count them
}

TEST_F(LevelEnd, ATouchHurriesTheStars)
{
    OpenLevel(12);
    UIController::InitUIGameWin();
    Play(2);
    EXPECT_FALSE(GameWinController::Instance->root->Active());
    Input::Push({.kind = InputKind::Down, .at = {10, 10}});
    Play(0.1);
    EXPECT_TRUE(GameWinController::Instance->root->Active());
}

TEST_F(LevelEnd, LossesInARowAreCountedByLevel)
{
    for (const auto& [level, first, second] : {std::array{7, 1, 1}, {7, 2, 1}, {8, 2, 2}})
    {
        Map().Level(level);
        UIController::InitUIGameLose();
        EXPECT_EQ(GameSetting::streakLoseDontGiveUp1, first);
        EXPECT_EQ(GameSetting::streakLoseDontGiveUp2, second);
        GameLoseController::Instance->OnHide(false);
        Play();
    }
}

TEST_F(LevelEnd, RestartBuildsOneFloorAndTakesOneLife)
{
    OpenLevel(12);
    GameSetting::isUsingRocket = true; // paid for
    Tap("UIGameplay/pause");
    Tap("UIGamePause/window/leave/restart");
    Tap("UIRestartGameplay/window/cancel");
    EXPECT_TRUE(GameSetting::isUsingRocket);
    EXPECT_EQ(HeartController::GetCurrentHeart(), 5);

    Tap("UIGamePause/window/leave/restart");
    Tap("UIRestartGameplay/window/confirm");
    EXPECT_EQ(HeartController::GetCurrentHeart(), 4); // at once, whatever happens to the game meanwhile
    game.Tap("UIRestartGameplay/dim");
    game.Back();
    Play(3);
    EXPECT_TRUE(SellectLevel::Instance);
    EXPECT_EQ(World::FindAll<GameController>().size(), 1U);
    EXPECT_EQ(HeartController::GetCurrentHeart(), 4);
    EXPECT_FALSE(GameSetting::isUsingRocket);
}

TEST_F(LevelEnd, OnlyWhoPaysALifeIsThreatenedWithIt)
{
    const struct
    {
        RunKind run;
        bool unlimited, quitting, restarting;
    } cases[] = {{RunKind::Normal, false, true, true},
                 {RunKind::EndLess, false, true, true},
                 {RunKind::EmergencyRush, false, true, false},
                 {RunKind::MiniEndLess, false, false, false},
                 {RunKind::Normal, true, false, false}};
    OpenLevel(12);
    for (const auto& [run, unlimited, quitting, restarting] : cases)
    {
        GameSetting::Run = run;
        if (unlimited)
            HeartController::SetTimeInfinity(100);
        UIController::InitUIQuitGameplay();
        EXPECT_EQ(QuitGameplayController::Instance->objLife->Active(), quitting) << static_cast<int>(run);
        QuitGameplayController::Instance->OnHide(true);
        UIController::InitUIRestartGameplay();
        EXPECT_EQ(RestartGameplayController::Instance->objLife->Active(), restarting) << static_cast<int>(run);
        RestartGameplayController::Instance->OnHide(true);
    }
}

TEST_F(LevelEnd, NoHeartBreaksWhileLivesAreUnlimited)
{
    HeartController::SetTimeInfinity(1000);
    OpenLevel(12);
    Tap("UIGameplay/pause");
    Tap("UIGamePause/window/leave/quit");
    Tap("UIQuitGameplay/window/confirm");
    EXPECT_FALSE(QuitGameplayController::Instance->animHeart->Object()->Active());
    ASSERT_TRUE(game.Until([] { return Scenes::Current() == "MapHos1"; }, 10));

    OpenLevel(12);
    UIController::InitUIGameLose();
    Play(3);
    EXPECT_FALSE(GameLoseController::Instance->brokenHeart->Object()->Active());
}

TEST_F(LevelEnd, RestartsAtOnceWhileLivesAreUnlimited)
{
    HeartController::SetTimeInfinity(1000);
    OpenLevel(12);
    Tap("UIGameplay/pause");
    Tap("UIGamePause/window/leave/restart");
    Tap("UIRestartGameplay/window/confirm");
    ASSERT_TRUE(game.Until([] { return static_cast<bool>(SellectLevel::Instance); }, 1));
    Play(2);
    EXPECT_EQ(World::FindAll<GameController>().size(), 1U);
}

TEST_F(LevelEnd, ClosingTheWindowCostsTheLifeThatQuittingCosts)
{
    OpenLevel(5);
    HeartController::SetNumHeart(5);
    World::Pause(true); // hidden first
    World::Quit();
    EXPECT_EQ(HeartController::GetCurrentHeart(), 4);
    World::Pause(false); // as if it had never been closed
    ASSERT_EQ(HeartController::GetCurrentHeart(), 5);
    World::Quit();
    EXPECT_EQ(HeartController::GetCurrentHeart(), 4);
}

TEST_F(LevelEnd, ClosingTheWindowWhileQuittingCostsNoSecondLife)
{
    OpenLevel(5);
    HeartController::SetNumHeart(5);
    Tap("UIGameplay/pause");
    Tap("UIGamePause/window/leave/quit");
    Tap("UIQuitGameplay/window/confirm");
    Play(0.5);
    World::Quit();
    EXPECT_EQ(HeartController::GetCurrentHeart(), 4);
}

TEST_F(LevelEnd, WhoQuitsDoesNotHearTheLevelAgain)
{
    OpenLevel(12);
    AudioManager::PlayMusicGameplay();
    Play(1);
    const auto isHeard = []
    {
        const auto music = AudioManager::Instance->Object()->Find("Music_gameplay");
        return music && music->Get<SoundSource>()->Playing();
    };
    ASSERT_TRUE(isHeard());
    Tap("UIGameplay/pause");
    Tap("UIGamePause/window/leave/quit");
    Tap("UIQuitGameplay/window/confirm");
    EXPECT_FALSE(game.Until(isHeard, 6));
}

TEST_F(LevelEnd, RestartWithoutALifeLeadsToTheMap)
{
    OpenLevel(3);
    Currency().CurrentHeart(0);
    Tap("UIGameplay/pause");
    Tap("UIGamePause/window/leave/restart");
    Tap("UIRestartGameplay/window/confirm");
    EXPECT_TRUE(game.Until([] { return Scenes::Current() == "MapHos1"; }, 10));
    EXPECT_EQ(HeartController::GetCurrentHeart(), 0);
}

TEST_F(LevelEnd, ARushBeginsAnewFromTheMapAndCostsNoLife)
{
    OpenLevel(12);
    GameSetting::Run = RunKind::EmergencyRush;
    UIController::InitUIRestartGameplay();
    Tap("UIRestartGameplay/window/confirm");
    EXPECT_TRUE(game.Until([] { return Scenes::Current() == "MapHos1"; }, 10));
    EXPECT_EQ(HeartController::GetCurrentHeart(), 5);
}

TEST_F(LevelEnd, EndlessLevelsGrowOncePerWin)
{
    const auto enter = [](int type)
    {
        GameSetting::Type = type;
        GameSetting::Cus = 10;
        GameSetting::Goal3 = 200;
        GameSetting::Difficulty = 4;
        EndLessLevels::SetInforEndLessLevel();
        return std::array{GameSetting::AllCus, GameSetting::Goal1, GameSetting::Difficulty};
    };
    EXPECT_EQ(enter(1), (std::array{10, 200, 4}));
    EndLessLevels::CountWin();
    EXPECT_EQ(enter(1), (std::array{11, 300, 4}));
    EXPECT_EQ(enter(1), (std::array{11, 300, 4})); // not won in between
    for (int i = 0; i < 3; ++i)
        EndLessLevels::CountWin();
    EXPECT_EQ(enter(2), (std::array{12, 301, 5})); // the fifth
    EndLessLevels::CountWin();
    EXPECT_EQ(enter(3), (std::array{13, 200, 5})); // smiles stay as they are in the table
}

TEST_F(LevelEnd, ALookAtAPopupShowsALevel)
{
    TestGame::game.open("MapHos1/UISellectLevel");
    Play(1);
    EXPECT_GT(GameSetting::GoalLevel, 0);
    TestGame::game.open("Level3/UIGameWin");
    Play(1);
    EXPECT_GT(Map().CurrentCoin(), 0);
    EXPECT_EQ(Map().Level(), 4);
}

TEST_F(LevelEnd, ClosingTheWindowCostsALifeLikeQuitting)
{
    OpenLevel(5);
    Play(5);
    ASSERT_TRUE(GameSetting::LevelRuns());
    const int before = HeartController::GetCurrentHeart();
    World::Quit();
    EXPECT_EQ(HeartController::GetCurrentHeart(), before - 1);
}

// Wins level 16 in its hardest form, which also pays gems.
TEST_F(LevelEnd, EachRewardIsCountedWhenItHasLanded)
{
    OpenLevel(16);
    GameSetting::rewardGem = 3;
    GameSetting::collectedKey = 1;
    GameController::Instance->CheatGamewin();
    game.Until([&] { return game.CanTap("UIGameWin/window/buttons/next"); }, 20);
    FrameBudget::StayOnTime();
    FrameBudget::Spend();
    ASSERT_TRUE(FrameBudget::IsSpent()); // a slow phone, on which the map is covered for longer
    game.Tap("UIGameWin/window/buttons/next");
    ASSERT_TRUE(game.Until([] { return Scenes::Current() == "MapHos1" && TopbarMapController::Instance; }, 30));
    const auto shown = []
    {
        const auto& bar = *TopbarMapController::Instance;
        return std::array{bar.txtGem->Text(), bar.txtCoin->Text(), bar.txtKey->Text(), bar.txtCard->Text()};
    };
    const auto before = shown();
    EXPECT_EQ(PiggyBankManager::GemCurrent, 0); // the pig still waits for its gems
    std::array<double, 4> counted{};
    for (double time = 0; GameWinController::Instance && time < 15; time += TestGame::kFrameLength, Play())
    {
        EXPECT_FALSE(LoadingController::isShow() && EffectController::Instance->Object()->ChildCount() > 0) << time;
        for (std::size_t i = 0; i < counted.size(); ++i)
            if (counted[i] == 0 && shown()[i] != before[i])
                counted[i] = time;
    }
    for (std::size_t i = 0; i < counted.size(); ++i)
    {
        EXPECT_GT(counted[i], 0) << i;
        EXPECT_EQ(std::ranges::count_if(counted, [&](double other) { return std::abs(other - counted[i]) < 0.03; }), 1)
            << i << " after " << counted[i];
    }
    EXPECT_EQ(PiggyBankManager::GemCurrent, PiggyBankManager::Gem());
    EXPECT_GT(PiggyBankManager::Gem(), 0);
}
