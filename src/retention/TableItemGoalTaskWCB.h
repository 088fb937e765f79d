#pragma once

#include "foundation/TableFiles.h"

// The goal of a task of the welcome-back board.
struct ItemGoalTaskWCB
{
    int ID = 0, Goal = 0;
    std::string Name, KeyI2;
};
FIELDS(ItemGoalTaskWCB, ID, Goal, Name, KeyI2)

// The goals of each day; task t stands at position t - 1.
struct TableItemGoalTaskWCB
{
    std::vector<ItemGoalTaskWCB> Day1, Day2, Day3;

    static constexpr const char* TABLE_NAME = "WelcomeBack_GoalTask";
    static TableItemGoalTaskWCB LoadLocalCfg();
};
FIELDS(TableItemGoalTaskWCB, Day1, Day2, Day3)
