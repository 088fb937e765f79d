#include "../../tools/levels/LevelPlayer.h"
#include "../engine/TemporaryFolder.h"
#include "RunningLevel.h"
#include "core/Input.h"
#include "foundation/AudioConstant.h"
#include "foundation/AudioManager.h"
#include "levelflow/GameWinController.h"
#include "map/BoxReward2020.h"
#include "map/KeyBox.h"
#include "map/MapChain.h"
#include "map/TopbarMapController.h"
#include "scene/Scenes.h"
#include "staff/UIChooseDoctor.h"

namespace
{
constexpr const char* kNext = "UIGameWin/window/buttons/next";

// They end as soon as enough is earned.
constexpr int kEarning = 29, kBeforeDoctor = 19;

class NextLevel : public RunningLevel
{
protected:
    void Win(int level)
    {
        OpenLevel(level);
        ASSERT_TRUE(game.Until([] { return GameSetting::LevelRuns(); }, 5));
        GameSetting::CoinCusFinish = GameSetting::GoalLevel;
        ASSERT_TRUE(game.Until([] { return GameSetting::isEndGame; }, 5));
    }
    void TouchAnywhere()
    {
        Input::Push({.kind = InputKind::Down, .at = {10, 10}});
        Play();
        Input::Push({.kind = InputKind::Up, .at = {10, 10}});
        Play();
    }
    void GoToMap()
    {
        game.Until([] { return static_cast<bool>(GameWinController::Instance); }, 10);
        Play(0.5);
        TouchAnywhere();
        Tap(kNext);
        ASSERT_TRUE(game.Until([] { return GameSetting::STATE_GAME == StateGame::MAP; }, 10));
    }
    static std::array<std::string, 3> Shown()
    {
        const auto& bar = *TopbarMapController::Instance;
        return {bar.txtCoin->Text(), bar.txtGem->Text(), bar.txtCard->Text()};
    }
    static std::array<std::string, 3> Owned()
    {
        return {std::to_string(Map().CurrentCoin()), std::to_string(Currency().CurrentGem()),
                std::to_string(Map().TotalCard())};
    }
};
}

// From the last patient on, and with time for each tap.
TEST_F(NextLevel, RunsWithinEightSecondsForWhoTapsOn)
{
    constexpr double kATap = 0.3;
    Win(kEarning);
    const double end = Clocks::Game();
    game.Until([] { return static_cast<bool>(GameWinController::Instance); }, 10);
    Play(0.5);
    TouchAnywhere();
    for (const char* const name : {kNext, "btnPlay", "UIUpgrade1/play", "UISellectLevel/window/buttons/play"})
    {
        ASSERT_TRUE(game.Until([&] { return game.CanTap(name); }, 10)) << name;
        Play(kATap);
        game.Tap(name);
    }
    ASSERT_TRUE(game.Until([] { return GameSetting::LevelRuns(); }, 10));
    EXPECT_LT(Clocks::Game() - end, 8);
    EXPECT_EQ(GameSetting::Num_Levels, kEarning + 1);
}

TEST_F(NextLevel, ATouchOnTheMapShowsAtOnceWhatWasWon)
{
    Win(kEarning);
    GoToMap();
    Play(1);
    ASSERT_TRUE(GameWinController::Instance);
    EXPECT_NE(Shown(), Owned());
    TouchAnywhere();
    EXPECT_FALSE(GameWinController::Instance);
    Play(1); // the totals count up
    EXPECT_EQ(Shown(), Owned());
}

// The present of the full key box isn't lost where somebody plays on.
TEST_F(NextLevel, WhatTheMapStillOwesComesWithTheNextVisit)
{
    Win(kEarning);
    Map().TotalKeys(KeyBox::Goal());
    GoToMap();
    Tap("btnPlay");
    Play(1);
    EXPECT_FALSE(BoxReward2020::Instance);
    EXPECT_TRUE(KeyBox::IsFull());
    Tap("UIUpgrade1/back");
    EXPECT_TRUE(game.Until([] { return static_cast<bool>(BoxReward2020::Instance); }, 5));
    EXPECT_FALSE(KeyBox::IsFull());
}

TEST_F(NextLevel, NobodyPlaysByTheDoctorWhomItNeeds)
{
    MapChain::Only({MapStep::CheckShowChooseDoctor});
    Win(kBeforeDoctor);
    GoToMap();
    bool canPlay = false;
    for (double time = 0; !UIChooseDoctor::Instance && time < 15; time += 0.1)
    {
        TouchAnywhere();
        canPlay |= game.CanTap("btnPlay");
        Play(0.1);
    }
    EXPECT_TRUE(UIChooseDoctor::Instance);
    EXPECT_FALSE(canPlay);
}

// Each game runs in a process of its own, and the first one is killed while everything is still flying.
TEST(NextLevelAfterACrash, HasAllThatWasWon)
{
    struct Purse
    {
        int level = 0, coins = 0, cards = 0;
    };
    const TemporaryFolder folder;
    const auto play = [&](double seconds)
    {
        return LevelPlayer::Apart<Purse>(
            [&]
            {
                TestGame::game = Wardvale();
                TestGame game(1, folder.path);
                TestGame::game.open(seconds > 0 ? "Level29" : "MapHos1");
                game.Seconds(1);
                if (seconds > 0)
                {
                    GameSetting::CoinCusFinish = GameSetting::GoalLevel;
                    game.Until([] { return static_cast<bool>(GameWinController::Instance); }, 10);
                    game.Seconds(seconds);
                }
                const DataWorldmap& map = DataManager::GetDataWorldmap(1);
                return Purse{map.Level(), map.CurrentCoin(), map.TotalCard()};
            });
    };
    const Purse won = play(TestGame::kFrameLength), found = play(0);
    EXPECT_EQ(won.level, kEarning + 1);
    EXPECT_GT(won.coins, 0);
    EXPECT_EQ(std::tie(found.level, found.coins, found.cards), std::tie(won.level, won.coins, won.cards));
}

TEST_F(NextLevel, TheMapsMusicStaysAsLoudAsItBegins)
{
    Win(kEarning);
    game.Until([] { return static_cast<bool>(GameWinController::Instance); }, 10);
    Play(0.5);
    TouchAnywhere();
    Play(2);
    Tap(kNext);
    ASSERT_TRUE(game.Until([] { return GameSetting::STATE_GAME == StateGame::MAP; }, 10));
    Play(0.1);
    const auto music = AudioManager::Instance->Object()->Find("Music_map")->Get<SoundSource>();
    for (const double end = Clocks::Game() + 6; Clocks::Game() < end; Play())
        ASSERT_FLOAT_EQ(music->volume, AudioConstant::GetMusicVolume());
}
