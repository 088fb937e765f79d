#include "../popups/RunningGame.h"
#include "LevelPlayer.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "data/HeartController.h"
#include "foundation/GameSetting.h"
#include "levelflow/GameLoseController.h"
#include "levelflow/GameWinController.h"
#include "levelflow/SellectLevel.h"
#include "scene/Scenes.h"

namespace
{
// Somebody who has just installed the game, and does nothing but tap.
class NewPlayer : public RunningGame
{
protected:
    struct Owned
    {
        int level, hearts, coins, cards;
        bool operator==(const Owned&) const = default;
    };
    static Owned Has()
    {
        const DataWorldmap& map = DataManager::GetDataWorldmap(1);
        return {map.Level(), HeartController::GetCurrentHeart(), map.CurrentCoin(), map.TotalCard()};
    }

    void TapWhenThere(const std::string& name)
    {
        game.Until([&] { return game.CanTap(name); }, 30);
        game.Tap(name); // says what is wrong
    }
    // Where he chooses a doctor, if one comes.
    bool ReachesMap()
    {
        constexpr const char* kHeart = "UIChooseDoctor/window/specialties/specialty3/choose";
        const auto reached = [this]
        { return Scenes::Current() == "MapHos1" && (game.CanTap("btnPlay") || game.CanTap(kHeart)); };
        const bool there = game.Until(reached, 30);
        if (game.CanTap(kHeart))
        {
            game.Tap(kHeart);
            TapWhenThere("UIChooseDoctor/window/people/woman/choose");
        }
        return there && game.Until([this] { return game.CanTap("btnPlay"); }, 5);
    }
    void Begin()
    {
        TapWhenThere("btnPlay");
        if (Has().level > 2)
            TapWhenThere("UIUpgrade1/play");
        BeginFromPopup();
    }
    void BeginFromPopup()
    {
        TapWhenThere("UISellectLevel/window/buttons/play");
        ASSERT_TRUE(game.Until([] { return GameSetting::LevelRuns(); }, 10));
    }
    int Win()
    {
        LevelPlayer(game, kAttentive).GoOn();
        const int coins = GameSetting::CoinCusFinish;
        TapWhenThere("UIGameWin/window/buttons/next");
        EXPECT_TRUE(ReachesMap());
        return coins;
    }
};
}

TEST_F(NewPlayer, WinsLosesAndQuitsTheFirstThreeLevels)
{
    Scenes::Open("SceneDownload");
    ASSERT_TRUE(ReachesMap());
    const Owned start = Has();
    EXPECT_EQ(start.level, 1);
    EXPECT_EQ(start.hearts, 5);

    Begin();
    int coins = start.coins + Win();
    EXPECT_GT(coins, start.coins);
    EXPECT_EQ(Has(), (Owned{2, 5, coins, start.cards + 1}));

    Begin();
    Play(3);
    TapWhenThere("UIGameplay/pause");
    TapWhenThere("UIGamePause/window/leave/quit");
    TapWhenThere("UIQuitGameplay/window/confirm");
    ASSERT_TRUE(ReachesMap());
    EXPECT_EQ(Has(), (Owned{2, 4, coins, start.cards + 1}));

    Begin();
    coins += Win();
    EXPECT_EQ(Has(), (Owned{3, 4, coins, start.cards + 2}));

    Begin();
    ASSERT_TRUE(
        game.Until([] { return static_cast<bool>(GameLoseController::Instance); }, 300)); // nobody helps the patients
    TapWhenThere("UIGameLose/window/again");
    BeginFromPopup(); // at once
    EXPECT_EQ(Has(), (Owned{3, 3, coins, start.cards + 2}));
    coins += Win();
    EXPECT_EQ(Has(), (Owned{4, 3, coins, start.cards + 3}));
}
