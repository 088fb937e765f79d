#include "Career.h"
#include "LevelPlayer.h"
#include "TapFile.h"
#include "Wardvale.h"
#include "core/Clocks.h"
#include "core/Log.h"
#include "core/World.h"
#include "draw/DrawWorld.h"
#include "foundation/GameSetting.h"
#include "storage/Files.h"

#include <sys/resource.h>
#include <unistd.h>

namespace
{
void DrawNowAndThen()
{
    static DrawList list;
    if (Clocks::Frame() % 10 != 0)
        return;
    list.Begin(640, 360);
    DrawWorld(list);
    list.Finish();
}

class Levels : public testing::TestWithParam<int>
{
protected:
    void SetUp() override
    {
        TestGame::game = Wardvale();
        Log::PrintFrom(LogLevel::Warning);
    }
};
}

TEST_P(Levels, AreWonByWhoeverPaysAttention)
{
    constexpr double kShortest = 50, kLongest = 200; // seconds
    for (const int seed : {11, 12, 13})
    {
        const LevelResult result = LevelPlayer::PlayApart(GetParam(), seed, kAttentive);
        EXPECT_TRUE(result.won) << result.score << " of " << result.goal;
        EXPECT_GT(result.seconds, kShortest);
        EXPECT_LT(result.seconds, kLongest);
    }
}

TEST_P(Levels, AreLostByTheLazy)
{
    constexpr int kForBeginners = 2; // who may look round as long as they like
    const LevelResult result = LevelPlayer::PlayApart(GetParam(), 11, kLazy);
    EXPECT_TRUE(result.ended);
    EXPECT_EQ(result.won, GetParam() <= kForBeginners) << result.score << " of " << result.goal;
}

TEST_P(Levels, AreWonByBeginners)
{
    int won = 0;
    for (const int seed : {11, 12, 13})
        won += LevelPlayer::PlayApart(GetParam(), seed, kBeginner).won;
    EXPECT_GE(won, 2);
}

// Nobody who does only what the hint hand shows waits for ever.
TEST_P(Levels, EndForWhoeverFollowsTheHand)
{
    GameSetting::TimeDelayShowHandAnim = 2; // as in hospital_config.json, which only the game's start reads
    int won = 0;
    for (const int seed : {11, 12, 13})
    {
        const LevelResult result = LevelPlayer::PlayApart(GetParam(), seed, {.followsHand = true});
        EXPECT_TRUE(result.ended);
        won += result.won;
    }
    EXPECT_GE(won, 1);
}

INSTANTIATE_TEST_SUITE_P(FirstTen, Levels, testing::Range(1, 11));

TEST(LevelResult, IsALossWhereAPatientLeftThoughNobodyMay)
{
    constexpr int kNobodyMayLeave = 10;
    TestGame::game = Wardvale();
    TestGame game;
    LevelPlayer::Open(game, kNobodyMayLeave);
    GameSetting::GoalLevel = 0; // which is reached from the start
    const LevelResult result = LevelPlayer(game, {.tap = 60}).GoOn();
    EXPECT_TRUE(result.ended);
    EXPECT_FALSE(result.won);
    EXPECT_EQ(result.lost, 1);
}

class LateLevels : public Levels
{
};

TEST_P(LateLevels, AreWonWithUpgradesAndHardWithoutThem)
{
    const int upgrades = GetParam() * 5 / 4; // as the wins before have paid for
    constexpr PlayManner kPlayer = Player::At(2, kCasual);
    int won = 0, wonWithout = 0;
    for (const int seed : {11, 12, 13})
    {
        won += Career::PlayWith(upgrades, GetParam(), seed, kPlayer).won;
        wonWithout += Career::PlayWith(0, GetParam(), seed, kPlayer).won;
    }
    EXPECT_GE(won, 2);
    EXPECT_LT(wonWithout, won);
}

INSTANTIATE_TEST_SUITE_P(Some, LateLevels, testing::Values(18, 23, 28, 33, 39, 40));

// Sanitizers take most of it.
#ifndef SANITIZED
TEST(LevelSpeed, IsAtLeastTwoHundredTimesRealTime)
{
    TestGame::game = Wardvale();
    const LevelResult result = LevelPlayer::PlayApart(10, 1, kAttentive);
    rusage used{};
    getrusage(RUSAGE_CHILDREN, &used);
    const double taken = static_cast<double>(used.ru_utime.tv_sec) + static_cast<double>(used.ru_utime.tv_usec) / 1e6;
    EXPECT_GT(result.seconds / taken, 200);
}
#endif

TEST(LevelTaps, LeadToTheSameEndSeenOrUnseen)
{
    TestGame::game = Wardvale();
    const auto file = std::filesystem::temp_directory_path() / ("taps-" + std::to_string(getpid()));
    const LevelResult played = LevelPlayer::Apart<LevelResult>(
        [&]
        {
            TestGame game(5);
            LevelPlayer player(game, kAttentive);
            player.Play(8);
            Files::Write(file, player.Taps());
            return LevelPlayer::Result();
        });
    const LevelResult again = LevelPlayer::Apart<LevelResult>(
        [&]
        {
            TestGame game(5);
            World::AddStep(Phase::Picture, DrawNowAndThen);
            TapFile::Play(game, Files::Read(file).value());
            game.Until([] { return GameSetting::isEndGame; });
            return LevelPlayer::Result();
        });
    std::filesystem::remove(file);
    EXPECT_TRUE(played.won);
    EXPECT_EQ(played, again);
}
