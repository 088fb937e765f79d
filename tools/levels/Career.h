#pragma once

#include "LevelPlayer.h"
#include "hospital/Upgrade.h"

// Somebody who wins level after level, and after each buys what the upgrade screen recommends, as far as his coins go.
class Career
{
public:
    explicit Career(PlayManner manner) : manner(manner) {}

    // Plays on to that level and prints how it went: coins, upgrades, and how often each level is won without and with
    // them.
    void PlayUntil(int level);

    // Plays a hospital from its first level on, and prints a line for each: how each kind of player fares with the
    // upgrades that its coins have bought. `lines` is for programs, otherwise a table with a summary.
    struct Games
    {
        int count = 8, firstSeed = 1;
    };
    void PlayHospital(int hospital, Games games, bool lines);

    // A level with so many upgrades, those that were recommended.
    static LevelResult PlayWith(int upgrades, int level, int seed, PlayManner manner);
    static void Improve(int upgrades, int level); // before it is played

private:
    struct Choice
    {
        UpgradeGroup group = UpgradeGroup::Nurse;
        int id = 0;
    };
    Career(PlayManner manner, std::vector<Choice> bought) : manner(manner), bought(std::move(bought)) {}
    struct Step // bought with the coins of one level
    {
        static constexpr int kMost = 16;
        int count = 0, coins = 0, wish = 0; // the next one costs that much
        std::array<Choice, kMost> upgrades{};
    };

    struct Fate // of one level, over several seeds
    {
        int won = 0, played = 0;
        std::vector<int> scores, seconds; // in rising order
        std::vector<int> faultless;       // scores of those in which nobody was lost
        bool stuck = false;
        int coins = 0; // of a win
    };

    Fate Try(int level, Games games, PlayManner player) const;
    struct Runs
    {
        int won = 0, coins = 0, score = 0, goal = 0; // coins of a win, mean score
    };

    Runs PlayOften(int level, bool withUpgrades) const;
    LevelResult Play(int level, int seed, bool withUpgrades) const;
    Step Buy(int level) const;
    int GoShopping(int level);
    static void ReachLevel(int level);
    void BecomeWhoHeIs(int level, bool withUpgrades) const;
    static Upgrade Find(Choice choice);
    static std::string NameOf(Choice choice);

    const PlayManner manner;
    int coins = 0;
    std::vector<Choice> bought;
};
