/*
 * Plays endless levels from start to end and compares a newcomer's with those after hundreds of
 * wins. Play builds up a career, counts the wins, prepares the level, lets a LevelPlayer finish it
 * and returns the result with its coins. The order matters: the level is prepared again after the
 * wins and once more after the ward is opened, before the gameplay scene loads.
 */
#include "levelflow/EndLessLevels.h"
#include "Career.h"
#include "LevelPlayer.h"
#include "Wardvale.h"
#include "core/Log.h"
#include "data/DataManager.h"
#include "foundation/GameSetting.h"
#include "gameplay/GameController.h"
#include "gameplay/LevelPreparation.h"
#include "levelflow/LevelRewards.h"
#include "levelflow/LevelWin.h"
#include "scene/Scenes.h"

namespace
{
// Whoever is through with the hospital, has won so many endless levels, and trains the doctors whom they need.
LevelResult Play(int hospital, int wins, PlayManner manner)
{
    return LevelPlayer::Apart<LevelResult>(
        [=]
        {
            TestGame game;
            // Hospital 1 gives 40, hospital 4 gives 220 and hospital 6 gives 340. A number outside
            // 1 to 6 makes at() throw.
            const int last = std::array{40, 100, 160, 220, 280, 340}.at(static_cast<std::size_t>(hospital - 1));
            constexpr int kUpgrades = 55;
            Career::Improve(kUpgrades, last);
            // These wins are only counted, not played, so hundreds of them cost no playing time.
            for (int win = 0; win < wins; ++win)
            {
                LevelPreparation::EndLess(hospital);
                EndLessLevels::CountWin();
            }
            LevelPreparation::EndLess(hospital);
            // Raises each doctor rank by rank up to GameSetting::Difficulty; those already there
            // stay as they are.
            for (const Upgrade& upgrade : Upgrade::All())
                while (upgrade.group == UpgradeGroup::Doctor && upgrade.Rank() < GameSetting::Difficulty)
                    upgrade.Raise();
            TestGame::game.open("Level" + std::to_string(last)); // its ward
            LevelPreparation::EndLess(hospital);
            LevelRewards::Load(GameSetting::OpenDifficulty);
            Scenes::Open("SceneGameplay");
            game.Seconds(0.2);
            GameSetting::GoalLevel = GameSetting::Goal1;
            GameController::Instance->PlayGame();
            LevelResult result = LevelPlayer(game, manner).GoOn();
            result.coins = LevelPay::OfThisLevel().coins;
            return result;
        });
}
}

TEST(EndlessLevels, StayAsLongAndPayAsWellAfterHundredsOfThem)
{
    constexpr int kHundreds = 300, kFiveMinutes = 300;
    TestGame::game = Wardvale();
    Log::PrintFrom(LogLevel::Warning);
    for (const int hospital : {1, 4, 6})
    {
        const LevelResult first = Play(hospital, 0, kAttentive), late = Play(hospital, kHundreds, kAttentive);
        for (const LevelResult& level : {first, late, Play(hospital, kHundreds, kCasual)})
        {
            EXPECT_TRUE(level.won) << hospital;
            EXPECT_LT(level.seconds, kFiveMinutes) << hospital;
        }
        // If the first level paid 400 coins, the late one must pay more than 300. The casual
        // player has to win in time, but that pay is not compared.
        EXPECT_GT(late.coins, first.coins * 3 / 4) << hospital;
    }
}
