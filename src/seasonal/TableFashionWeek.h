#pragma once

#include "foundation/TableFiles.h"

// The Fashion Week of one month.
struct FashionWeek
{
    int ID = 0;
    std::string Month, Name;
    int isStart = 0;
    int ExcFreeze = 0, ExcInstantCare = 0, ExcAutoBed = 0, ExcDoubleSpeed = 0; // emeralds for each use of a booster
    int ExcSuperMachine = 0, ExcDoubleEarning = 0, ExcDoubleSkill = 0;
    int ExcPass1level = 0; // emeralds for a won level
    int IDFashion = 0;
    int LevelUnlock = 0;
};
FIELDS(FashionWeek, ID, Month, Name, isStart, ExcFreeze, ExcInstantCare, ExcAutoBed, ExcDoubleSpeed, ExcSuperMachine,
       ExcDoubleEarning, ExcDoubleSkill, ExcPass1level, IDFashion, LevelUnlock)

// Positions 1 to 12 are the months; the first row is not used.
struct TableFashionWeek
{
    static constexpr const char* TABLE_NAME = "FashionWeek";

    std::vector<FashionWeek> datas; // in the order of the file

    static TableFashionWeek LoadLocalCfg();
};
