#include "LevelPlayer.h"
#include "RunningLevel.h"
#include "devices/DevicesController.h"
#include "figure/Figure.h"
#include "foundation/GameConfigManager.h"
#include "foundation/TableGameConfig.h"
#include "gameplay/CusController.h"
#include "gameplay/LevelPreparation.h"
#include "hospital/Upgrade.h"
#include "hospital/UpgradeAdverts.h"
#include "hospital/UpgradeLook.h"
#include "levelflow/GamePauseController.h"
#include "levelflow/GameWinController.h"
#include "levelflow/LevelRewards.h"
#include "levelflow/LevelShortcuts.h"
#include "levelflow/LostHeartController.h"
#include "levelflow/SellectLevel.h"
#include "popups/BubbleRewardController.h"
#include "scene/Scenes.h"
#include "seasonal/TableFashionWeek.h"

namespace
{
class LevelStart : public RunningLevel
{
protected:
    void Open(int level)
    {
        TestGame::game.open("SceneGameplay");
        Map().Level(level);
        LevelPreparation::Next();
        if (SellectLevel::Instance)
            SellectLevel::Instance->OnHide(false);
        UIController::InitUISellectLevel();
        Play(1);
    }
    static SellectLevel& Popup() { return *SellectLevel::Instance; }
};
}

TEST_F(LevelStart, TheLastDifficultyCountsForItsLevelOnly)
{
    Open(16);
    EXPECT_EQ(Popup().Difficult, 1);
    Popup().ClickD3();
    EXPECT_EQ(GameSetting::GoalLevel, GameSetting::Goal3);
    Open(16);
    EXPECT_EQ(Popup().Difficult, 3);
    Open(17);
    EXPECT_EQ(Popup().Difficult, 1);
}

TEST_F(LevelStart, NothingLeadsPastALockedDifficulty)
{
    Open(10); // the third opens at 15
    GameSetting::OpenDifficulty = 3;
    GameSetting::DifficultLevelComplete(1);
    Popup().LoadDifficult();
    EXPECT_EQ(Popup().Difficult, 2);
    Popup().UpDifficult();
    Popup().ClickD3();
    EXPECT_EQ(Popup().Difficult, 2);
    GameSetting::DifficultLevel(99); // an edited save
    Popup().LoadDifficult();
    EXPECT_EQ(Popup().Difficult, 2);
}

TEST_F(LevelStart, ALevelWithoutAChoiceLeavesTheRememberedOneAlone)
{
    GameSetting::DifficultLevel(2);
    Open(2);
    EXPECT_FALSE(Popup().objDifficult->Active());
    EXPECT_EQ(Popup().Difficult, 0);
    Tap("UISellectLevel/window/buttons/play");
    EXPECT_EQ(GameSetting::DifficultLevel(), 2);
    EXPECT_EQ(GameSetting::rewardCoin, 0);
}

TEST_F(LevelStart, RewardsFollowTheDifficulty)
{
    struct
    {
        RunKind run;
        int difficult, coins, gems, keys;
    } const cases[] = {{RunKind::Normal, 0, 0, 0, 0},
                       {RunKind::Normal, 1, 50, 0, 1},
                       {RunKind::Normal, 3, 200, 3, 2},
                       {RunKind::Normal, 4, 0, 0, 0},
                       {RunKind::EndLess, 0, 50, 0, 1}};
    Open(2);
    for (const auto& [run, difficult, coins, gems, keys] : cases)
    {
        GameSetting::Run = run;
        LevelRewards::Load(difficult);
        EXPECT_EQ(GameSetting::rewardCoin, coins) << difficult;
        EXPECT_EQ(GameSetting::rewardGem, gems) << difficult;
        EXPECT_EQ(GameSetting::collectedKey, keys) << difficult;
    }
}

// A hospital's pack may hold one that can't be read.
TEST_F(LevelStart, WithoutAWardItLeadsBackToTheMap)
{
    Own(BOOST_TYPE::Rocket, 1);
    for (const std::string button : {"buttons/play", "close"})
    {
        Open(12);
        Tap("UISellectLevel/window/boostersBlock/boosters/rocket");
        GameController::Instance->Object()->Destroy();
        Tap("UISellectLevel/window/" + button);
        EXPECT_TRUE(game.Until([] { return Scenes::Current() == "MapHos1"; }, 10)) << button;
        EXPECT_EQ(Currency().GetBoost(BOOST_TYPE::Rocket), 1);
    }
}

TEST_F(LevelStart, WithoutALifeNothingBegins)
{
    Open(12);
    Own(BOOST_TYPE::Rocket, 1);
    Tap("UISellectLevel/window/boostersBlock/boosters/rocket");
    Currency().CurrentHeart(0);
    Tap("UISellectLevel/window/buttons/play");
    EXPECT_TRUE(LostHeartController::Instance);
    EXPECT_EQ(Currency().GetBoost(BOOST_TYPE::Rocket), 1);

    LostHeartController::Instance->OnHide(true);
    Currency().CurrentHeart(1);
    Popup().btnPlay->Click();
    Popup().btnPlay->Click(); // the second tap of an eager player
    Popup().btnUp->Click();   // and one too late
    EXPECT_EQ(Currency().GetBoost(BOOST_TYPE::Rocket), 0);
    Play(2);
    EXPECT_TRUE(GameSetting::LevelRuns());
    EXPECT_EQ(HeartController::GetCurrentHeart(), 1);
    EXPECT_EQ(GameSetting::GoalLevel, GameSetting::Goal1);
}

TEST_F(LevelStart, WhoLeavesTheWindowAfterPlayFindsItPaused)
{
    const auto leave = []
    {
        World::Pause(true);
        World::Pause(false);
    };
    Open(30);
    Popup().btnPlay->Click();
    leave();
    Play(2);
    EXPECT_TRUE(GamePauseController::Instance);

    GameController::Instance->RestartGameplay();
    Open(30);
    leave(); // and is back before he plays
    Popup().btnPlay->Click();
    Play(2);
    EXPECT_TRUE(GameSetting::LevelRuns());
}

// Whoever has just lost because patients left does exactly this.
TEST_F(LevelStart, WhatIsBoughtNowCountsInThisLevel)
{
    Open(30);
    const auto ward = CusController::Instance;
    const float patience = CusController::TimeWait_Cus;
    const int places = ward->Point_Cus;
    const auto scanner = DevicesController::Instance->Find(DeviceSlot::Scanner);
    const auto look = [&] { return scanner->Object()->GetAllBelow<UpgradeLook>().at(0)->Get<Figure>()->skins; };
    const auto before = look();
    for (const Upgrade& upgrade : Upgrade::All())
        if ((upgrade.group == UpgradeGroup::Patience || upgrade.group == UpgradeGroup::Device) && upgrade.IsOpen())
            upgrade.Raise();
    Tap("UISellectLevel/window/buttons/play");
    ASSERT_TRUE(game.Until([] { return GameSetting::LevelRuns(); }, 5));
    EXPECT_GT(CusController::TimeWait_Cus, patience);
    EXPECT_GT(ward->Point_Cus, places);
    EXPECT_NE(look(), before);
}

// The upgrades aren't on the way to an endless level, and the game may have been started anew meanwhile.
TEST_F(LevelStart, AnEndlessLevelHasWhatAnAdvertHasAdded)
{
    Open(41);
    UpgradeAdverts::Load();
    UpgradeAdverts::Choose(1);
    UpgradeAdverts::Clear();
    Tap("UISellectLevel/window/buttons/play");
    EXPECT_EQ(GameSetting::MoreAdsNurseSpeed, UpgradeAdverts::Amount(1));
    EXPECT_EQ(UpgradeAdverts::Chosen(), 0);
}

TEST_F(LevelStart, BeforeAnEndlessLevelADotAsksForDoctorsWhoKeepUp)
{
    Open(41);
    GameSetting::Difficulty = 7;
    Popup().UpdateUI();
    EXPECT_TRUE(Popup().noticeUpgrade->Active());
    Tap("UISellectLevel/window/buttons/upgrade");
    for (const Upgrade& upgrade : Upgrade::All())
        while (upgrade.group == UpgradeGroup::Doctor && upgrade.Rank() < GameSetting::Difficulty)
            upgrade.Raise();
    UpgradeAdverts::Choose(4);
    Play(1);
    game.Back();
    Play(1);
    ASSERT_TRUE(SellectLevel::Instance);
    EXPECT_FALSE(Popup().noticeUpgrade->Active());
    EXPECT_TRUE(Popup().lstAdsUpgrade.at(3)->Active());
}

TEST_F(LevelStart, ATapExplainsAndTheNextOneCloses)
{
    Open(2);
    Tap("UISellectLevel/window/goals/mode");
    ASSERT_TRUE(BubbleRewardController::Instance);
    Play(0.5);
    game.Tap("UISellectLevel/window/title");
    EXPECT_FALSE(BubbleRewardController::Instance);
    EXPECT_TRUE(Popup().btnMode->Interactable());

    Tap("UISellectLevel/window/goals/mode");
    ASSERT_TRUE(BubbleRewardController::Instance);
    game.Back();
    EXPECT_FALSE(BubbleRewardController::Instance);
}

// On a slow device a short tap is over within a frame.
TEST_F(LevelStart, AShortTapExplains)
{
    Open(2);
    game.Press("UISellectLevel/window/goals/mode");
    game.Release();
    const Vec2 place = Input::Pointer();
    Play(0.5);
    game.Tap("UISellectLevel/window/title");
    Play(0.5);
    for (const InputKind kind : {InputKind::Down, InputKind::Up})
        Input::Push({.kind = kind, .at = place});
    Play(0.5);
    EXPECT_TRUE(BubbleRewardController::Instance);
}

// As after the upgrade screen of the map.
TEST_F(LevelStart, OpenedOnTheMapItLeadsIntoTheLevel)
{
    GameSetting::isCheckAutoShowPopup = true; // nothing else comes
    TestGame::game.open("MapHos1");
    Map().Level(12);
    LevelPreparation::Next();
    Own(BOOST_TYPE::Rocket, 2);
    UIController::InitUISellectLevel();
    Play(2);
    Tap("UISellectLevel/window/boostersBlock/boosters/rocket");
    Tap("UISellectLevel/window/buttons/play");
    EXPECT_TRUE(game.Until([] { return GameSetting::LevelRuns(); }, 10));
    EXPECT_EQ(Currency().GetBoost(BOOST_TYPE::Rocket), 1);
    EXPECT_TRUE(GameSetting::isUsingRocket);
}

// A table that is delivered may ask for the other form of the popup.
class LevelStartForms : public LevelStart, public testing::WithParamInterface<int>
{
};

TEST_P(LevelStartForms, LeadToALevelItsRepetitionAndAWin)
{
    const std::string popup = GetParam() == 0 ? "UISellectLevel" : "UISellectLevel_1";
    GameConfigManager::Instance->tableGameConfig.ControlUpgrade_ABTest = GetParam();
    GameSetting::isCheckAutoShowPopup = true; // nothing else comes
    TestGame::game.open("MapHos1");
    Map().Level(4);
    const auto begin = [&]
    {
        Tap(popup + "/window/buttons/play");
        ASSERT_TRUE(game.Until([] { return GameSetting::LevelRuns(); }, 20));
        EXPECT_TRUE(game.CanTap("UIGameplay/pause"));
    };
    Tap("btnPlay");
    Tap("UIUpgrade1/play");
    begin();
    GameController::Instance->CheatGamelose();
    Tap("UIGameLose/window/again");
    if (GetParam() == 1)
        Tap("UIUpgrade1/play");
    begin();
    LevelPlayer(game, kAttentive).GoOn();
    EXPECT_TRUE(game.Until([] { return static_cast<bool>(GameWinController::Instance); }, 10));
}
INSTANTIATE_TEST_SUITE_P(Table, LevelStartForms, testing::Values(0, 1));

TEST_F(LevelStart, LeadsToWhatTheLevelCountsForAndBack)
{
    using Place = LevelShortcut::Place;
    static std::function<void()> back;
    static bool running = true;
    for (const Place place : {Place::SeasonPass, Place::PiggyBank, Place::Racing, Place::FashionWeek})
        LevelShortcut::Add({.place = place,
                            .icon = [] { return SpriteName("ui/gift"); },
                            .isShown = [] { return running; },
                            .progress =
                                [] {
                                    return LevelShortcut::Progress{"3/4", 0.75f};
                                },
                            .secondsLeft = [] { return 100; },
                            .open = [](std::function<void()> closed) { back = std::move(closed); }});
    Open(8);
    const auto row = Popup().Object()->Find("shortcuts");
    EXPECT_EQ(row->ChildCount(), 3);
    game.Tap("shortcut");
    Play(0.1);
    EXPECT_FALSE(SellectLevel::Instance);
    running = false; // all have ended meanwhile
    back();
    Play(1);
    ASSERT_TRUE(SellectLevel::Instance);
    EXPECT_EQ(Popup().Object()->Find("shortcuts")->ChildCount(), 0);
}

TEST_F(LevelStart, OnceItBeginsNothingLeadsAway)
{
    LevelShortcut::Add({.place = LevelShortcut::Place::SeasonPass,
                        .icon = [] { return SpriteName("ui/gift"); },
                        .isShown = [] { return true; },
                        .progress = {},
                        .secondsLeft = [] { return 0; },
                        .open = [](std::function<void()>) {}});
    Open(8);
    game.Press("shortcut"); // with another finger
    Popup().btnPlay->Click();
    game.Release();
    EXPECT_TRUE(game.Until([] { return GameSetting::LevelRuns(); }, 3));
}
