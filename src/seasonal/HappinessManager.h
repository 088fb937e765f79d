#pragma once

#include "foundation/GameRewardItem.h"

struct HappinessTaskData;

// The rules of the Happiness board: three small tasks a day, and a present for each day on which all are done.
class HappinessManager
{
public:
    static constexpr const char* kButton = "btnHappiness"; // on the map
    static constexpr const char* kTutorial = "happinesss";
    static constexpr int kSlots = 3;    // counted from 1
    static constexpr int kPersonal = 1; // done by waiting; the others by playing
    static constexpr int kQuick = 2;

    static bool CanShowButton();
    static bool IsUnlocked();
    static bool CheckAllTaskCompleted();
    static bool CanClaimReward();
    static bool CanShowNoti();
    static void ResetData(); // for a new day

    // Today's task of a slot, which is drawn when somebody first asks. nullptr where the table has none.
    static const HappinessTaskData* Task(int slot);

    // What a finished task gave and, if it was the day's last one, its present. The player has it all; the counters
    // don't know yet.
    struct Gain
    {
        std::vector<GameRewardItem> task, present;
    };
    static Gain Claim(int slot);

    // The days that the board shows: those from `first` to before `end`, of which `done` are done.
    struct Days
    {
        int first = 0, end = 0, done = 0;
    };
    static Days NextDays();
    static Days DaysOfLast(); // those that the day just completed belongs to

private:
    static int Day(); // completed so far in this round
    static Days DaysFrom(int first);
    static std::vector<GameRewardItem> CompleteDay();
};
