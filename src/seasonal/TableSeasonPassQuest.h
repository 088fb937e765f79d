#pragma once

#include "foundation/TableFiles.h"

// A daily task of the season pass.
struct SSPQuestData
{
    int ID = 0, Goal = 0, Point = 0;
    std::string Keyi2;
};
FIELDS(SSPQuestData, ID, Goal, Point, Keyi2)

// The tasks of each of the three places; the task with id n stands at position n - 1.
struct TableSeasonPassQuest
{
    std::vector<SSPQuestData> Task1, Task2, Task3;

    static constexpr const char* TABLE_NAME = "SeasonPass_dailyQuest";
    static TableSeasonPassQuest LoadLocalCfg();
};
FIELDS(TableSeasonPassQuest, Task1, Task2, Task3)
