#include "Career.h"
#include "LevelPlayer.h"
#include "Wardvale.h"
#include "core/Log.h"

namespace
{
struct Sample
{
    int level, upgrades; // as many as its player has bought by then
};

class LaterLevels : public testing::TestWithParam<Sample>
{
protected:
    void SetUp() override
    {
        TestGame::game = Wardvale();
        Log::PrintFrom(LogLevel::Warning);
    }
    static int Wins(PlayManner manner)
    {
        int won = 0;
        for (const int seed : {1, 2, 3})
            won += Career::PlayWith(GetParam().upgrades, GetParam().level, seed, manner).won;
        return won;
    }
};
}

TEST_P(LaterLevels, AreWonByThoseForWhomEachStepIs)
{
    for (const Player& player : {kPlayers[0], kPlayers[1], kPlayers[2]})
        EXPECT_GE(Wins(player.manner), 2) << player.name;
}

TEST_P(LaterLevels, AreLostByTheLazy)
{
    EXPECT_LE(Wins(kLazy), 1); // with all the upgrades that he could have
}

INSTANTIATE_TEST_SUITE_P(Some, LaterLevels,
                         testing::Values(Sample{45, 4}, Sample{53, 15}, Sample{85, 45}, Sample{119, 18},
                                         Sample{145, 45}, Sample{174, 14}, Sample{205, 45}, Sample{235, 15},
                                         Sample{265, 45}, Sample{298, 18}, Sample{325, 45}),
                         [](const auto& info) { return "Level" + std::to_string(info.param.level); });

// Where findings go from the laboratory to a desk that evaluates them.
TEST(LevelWithEvaluatedTests, EndsForWhoeverPlaysIt)
{
    constexpr int kLevel = 327, kUpgrades = 45, kSeeds = 8;
    TestGame::game = Wardvale();
    for (int seed = 1; seed <= kSeeds; ++seed)
        EXPECT_TRUE(Career::PlayWith(kUpgrades, kLevel, seed, kAttentive).ended) << "stuck with seed " << seed;
}

// What is sold and recommended changes what a player reaches: patients are thirsty often enough for it.
TEST(WaterStation, HelpsWhoeverImprovesIt)
{
    constexpr int kWater = 4, kSeeds = 3;
    TestGame::game = Wardvale();
    const auto play = [](int level, int seed, bool improved)
    {
        return LevelPlayer::Apart<LevelResult>(
            [=]
            {
                TestGame game(static_cast<std::uint64_t>(seed));
                Career::Improve(0, level);
                for (const Upgrade& upgrade : Upgrade::All())
                    while (improved && upgrade.group == UpgradeGroup::Device && upgrade.data.ID == kWater &&
                           !upgrade.IsFull())
                        upgrade.Raise();
                return LevelPlayer(game, kCasual).Play(level);
            });
    };
    for (const int level : {20, 70, 130, 250, 310})
    {
        int changed = 0;
        for (int seed = 1; seed <= kSeeds; ++seed)
            changed += play(level, seed, false) != play(level, seed, true);
        EXPECT_GE(changed, kSeeds - 1) << level;
    }
}
