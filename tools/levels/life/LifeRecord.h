#pragma once

#include <array>
#include <atomic>
#include <string>

// What ten levels came to.
struct TenLevels
{
    int day = 0; // on which the last one was won
    int won = 0, lost = 0;
    double inLevels = 0, between = 0; // seconds
    int coinsEarned = 0, coinsSpent = 0, coinsLeft = 0;
    int gemsEarned = 0, gemsSpent = 0, gemsLeft = 0;
    int ranks = 0;              // of the hospital's upgrades
    int cheapest = 0, best = 0; // coins that the next upgrade costs
    int boostersUsed = 0, boostersLeft = 0;
    int stars = 0, keys = 0; // of this hospital; for the next box
    int unasked = 0;         // popups that came by themselves
};

// What the game has said that the player gets and pays. The player's purse has to agree with it.
struct Books
{
    static constexpr int kHospitals = 7, kRanks = 3;

    bool begun = false;
    int coins = 0, gems = 0, keys = 0, level = 1;
    // Coins, gems and boosters of each present, by hospital.
    std::array<std::array<int, kRanks + 1>, kHospitals + 1> forStars{};
    std::array<int, kHospitals + 1> forHospital{};
};

// What he has waited for: see Promises.h.
struct Awaited
{
    int sessions = 0;
    bool hasCome = false;
};

// All that is known of a life so far. It lies in memory that its sessions share, and outlives a game that is killed.
struct LifeRecord
{
    static constexpr int kLevels = 340, kRows = kLevels / 10 + 1; // the last row is for endless levels

    int day = 1;
    double clock = 0; // when the last session ended
    int wins = 0;     // in this session, over all starts of the game
    int endless = 0;  // levels won
    int inARow = 0;   // endless levels since the last ordinary one
    int lostHere = 0; // since the last win, on the ordinary step
    int mostLost = 0, hardestLevel = 0;
    int starts = 0; // of the game, since the last win
    int kills = 0;
    bool isTired = false, over = false; // of this session; of the whole game
    Books books;
    std::array<Awaited, 10> awaited{};
    std::array<TenLevels, kRows> rows{};

    // What was wrong: each kind of fault with the first place where it was seen.
    struct Fault
    {
        std::array<char, 200> what{}, where{};
        int count = 0;
    };
    std::array<Fault, 40> faults{};
    bool isStuck = false; // so that it can't go on

    // What the map of another game shows that is started now on the same save, for one that stays open and asks.
    std::atomic<bool> asks = false;
    std::array<char, 1000> shown{};

    bool HasFault() const { return faults[0].count > 0; }
    int CountKinds() const;
    bool Tell(const std::string& what, const std::string& where = {}); // true when it is new
    std::string Faults() const;                                        // a line for each
};
