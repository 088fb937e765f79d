#pragma once

#include "seasonal/TableHappinessTask.h"

// Picks the day's tasks of the Happiness board.
class HappinessDraw
{
public:
    static const std::vector<HappinessTaskData>& TasksOf(int slot); // all there are

    // One that the player can do, and another than last time if possible. Throws where the slot has none.
    static const HappinessTaskData& Next(int slot);

private:
    static bool CanBeDone(int slot, int task);
};
