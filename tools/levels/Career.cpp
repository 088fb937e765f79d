/*
 * Plays a career in which nothing outlives a single game but the coins and the list of purchases.
 * Each level and each shopping trip runs in a new TestGame inside LevelPlayer::Apart, where
 * BecomeWhoHeIs first brings back the level and the upgrades. PlayUntil shops before a level,
 * plays it over several seeds without and with the upgrades, and then adds the coins of a win.
 */
#include "Career.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/Services.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "gameplay/LevelPreparation.h"
#include "levelflow/LevelWin.h"

#include <cstdio>

namespace
{
constexpr int kSeeds = 8;
}

Upgrade Career::Find(Choice choice)
{
    const auto all = Upgrade::All();
    // The choice must be among Upgrade::All(), as the place found is used as it is.
    return *std::ranges::find_if(all, [&](const Upgrade& upgrade)
                                 { return upgrade.group == choice.group && upgrade.data.ID == choice.id; });
}

std::string Career::NameOf(Choice choice)
{
    // Indexed by the value of the group, so the names must keep the order of UpgradeGroup.
    static constexpr const char* kGroups[] = {"nurse", "doctor", "device", "revenue", "patience", "auto"};
    return kGroups[static_cast<int>(choice.group)] + std::to_string(choice.id);
}

void Career::ReachLevel(int level)
{
    Services::Start();
    ConnectDB::LoadDataGame();
    const int hospital = LevelPreparation::HospitalOf(level);
    DataManager::GetDataWorldmap(1).Level(level);
    DataManager::GetDataWorldmap(1).HospitalUnlocked(hospital);
    GameSetting::IDHospital(hospital);
    LevelPreparation::Normal(level);
    // The doctors who come with this level are chosen on the map.
    for (const auto& [place, doctor] : GameSetting::LoadInfoDoctor_)
        if (const int hired = GameData::GetDataDoctor(place + 1).numDoctor;
            (doctor.Lv_UnlockBs == level && hired == 0) || (doctor.LevelUnlockBs == level && hired == 1))
            GameData::SetDataDoctor(place + 1, hired);
}

LevelResult Career::PlayWith(int upgrades, int level, int seed, PlayManner manner)
{
    return LevelPlayer::Apart<LevelResult>(
        [=]
        {
            TestGame game(static_cast<std::uint64_t>(seed));
            Improve(upgrades, level);
            return LevelPlayer(game, manner).Play(level);
        });
}

void Career::Improve(int upgrades, int level)
{
    ReachLevel(level);
    // Asks for the recommendations anew in each round, because a raise can change them, and stops
    // early when there are none left.
    for (int i = 0; i < upgrades && !Upgrade::Recommended().empty(); ++i)
        Upgrade::Recommended().at(0).Raise();
}

void Career::BecomeWhoHeIs(int level, bool withUpgrades) const
{
    ReachLevel(level);
    if (!withUpgrades)
        return;
    // An upgrade stands in the list once for each rank bought, so raising them one by one rebuilds
    // the same ranks.
    for (const Choice choice : bought)
        Find(choice).Raise();
    // These are raised without touching the coins, and don't appear among the purchases.
    for (const Upgrade& upgrade : Upgrade::All()) // for gems, which everybody has by then
        if (upgrade.group == UpgradeGroup::AutoDevice && upgrade.IsOpen())
            upgrade.Raise();
}

LevelResult Career::Play(int level, int seed, bool withUpgrades) const
{
    return LevelPlayer::Apart<LevelResult>(
        [&]
        {
            TestGame game(static_cast<std::uint64_t>(seed));
            BecomeWhoHeIs(level, withUpgrades);
            LevelResult result = LevelPlayer(game, manner).Play(level);
            // Read in here, while the game that was just played still exists.
            result.coins = LevelPay::OfThisLevel().coins;
            return result;
        });
}

// Works out the purchases in a game of its own and leaves the career as it was; GoShopping takes
// over the result.
Career::Step Career::Buy(int level) const
{
    return LevelPlayer::Apart<Step>(
        [&]
        {
            TestGame game;
            BecomeWhoHeIs(level, true);
            Step step{.coins = coins};
            // Before upgrades are unlocked the coins stay as they are, and nothing is wished for.
            if (level < GameConfigManager::Instance->tableLevelUnlockFeature.Level_unlock_Upgrade)
                return step;
            // With 500 coins and prices of 200, 250 and 100 it buys two, keeps 50, and stops with
            // a wish of 100. kMost keeps the count within the array of the step.
            for (auto wishes = Upgrade::Recommended(); !wishes.empty() && step.count < Step::kMost;
                 wishes = Upgrade::Recommended())
            {
                step.wish = wishes[0].NextRank().price;
                if (step.wish > step.coins)
                    break;
                step.coins -= step.wish;
                step.upgrades[static_cast<std::size_t>(step.count++)] = {wishes[0].group, wishes[0].data.ID};
                // Raised in this game too, so that the next recommendation takes it into account.
                wishes[0].Raise();
            }
            return step;
        });
}

Career::Runs Career::PlayOften(int level, bool withUpgrades) const
{
    Runs runs;
    for (int seed = 1; seed <= kSeeds; ++seed)
    {
        const LevelResult result = Play(level, seed, withUpgrades);
        runs.won += result.won;
        runs.coins += result.won ? result.coins : 0;
        runs.score += result.score;
        runs.goal = result.goal;
    }
    // The mean of the wins alone: 90, 100 and 110 from three wins make 100, however many were
    // lost. Without a win it is 0, which also avoids a division by zero. The score below is the
    // mean of all runs.
    runs.coins = runs.won > 0 ? runs.coins / runs.won : 0;
    runs.score /= kSeeds;
    return runs;
}

// Returns what the next upgrade costs.
int Career::GoShopping(int level)
{
    const Step step = Buy(level);
    // The array has a fixed size, and only its first `count` entries are purchases.
    bought.insert(bought.end(), step.upgrades.begin(), step.upgrades.begin() + step.count);
    coins = step.coins;
    return step.wish;
}

void Career::PlayUntil(int level)
{
    std::puts("level  coins  next  ranks   goal  without upgrades   with them  earned  bought before it");
    for (int now = 1; now <= level; ++now)
    {
        const std::size_t before = bought.size();
        const int wish = GoShopping(now);
        std::string names;
        for (std::size_t i = before; i < bought.size(); ++i)
            names += " " + NameOf(bought[i]);
        // Both use the same seeds, so that the upgrades make the difference between the two
        // columns.
        const Runs without = PlayOften(now, false), with = PlayOften(now, true);
        std::printf("%5d %6d %5d %6zu  %5d  %d of %d (%5d)  %d of %d (%5d)  %6d %s\n", now, coins, wish, bought.size(),
                    with.goal, without.won, kSeeds, without.score, with.won, kSeeds, with.score, with.coins,
                    names.c_str());
        std::fflush(stdout);
        // Added after the line is printed, which therefore shows what shopping left over. The
        // career goes on even when no run was won, but then earns nothing.
        coins += with.coins;
    }
}
