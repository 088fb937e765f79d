#pragma once

#include "foundation/GameRewardItem.h"

// What the programme's tasks count; saves hold the numbers.
enum class WelcomeBackTask
{
    LevelsWon = 1,
    BedsMade,
    OrdersServed,
    KeysCollected
};

// What the start reward raises for a while; saves hold the numbers.
enum class WelcomeBackExtra
{
    Coins = 1, // of a won level
    Patience,
    DoctorSpeed
};

// The welcome for players who were away for long: a reward at once, then a programme of three days with a task and a
// present each, which begins with a reward of its own.
class WelcomeBackManager
{
public:
    static constexpr const char* kButton = "btnWelcomeBack"; // on the map

    // Before anything is shown: ends a programme that is over, and extras that have run out.
    static void EnterMap();

    // Whether the player was away long enough. It measures from the last test, so there is one for each visit to the
    // map. A return opens a programme.
    static bool CheckShowWelcomBack();
    static bool TakeReward(); // gives what belongs to the return, once

    // --- the programme
    static bool IsOpen();
    static bool IsStarted(); // its start reward was taken
    static bool ClaimStart();

    static void GetTimeClose();    // the board is shown: the first time, its three days begin
    static int GetTimeCountDown(); // whole seconds until the last of them ends; -1 before the first

    enum class DayState
    {
        Locked,
        Open,
        Done
    };
    static DayState State(int day);
    static int SecondsUntil(int day); // its beginning
    static int Task(int day);         // drawn when it is first asked for
    static int Goal(int day);
    static int Points(int day);
    static GameRewardItem Reward(int day);
    static bool ClaimDay(int day);

    static void AddScoreWCB(WelcomeBackTask idTask, int Point);
    static void ScoreLevel(bool isWon); // before the level's counters are cleared

    static float Extra(WelcomeBackExtra extra); // a factor, 1 while it doesn't run
};
