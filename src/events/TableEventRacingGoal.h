#pragma once

#include "foundation/TableFiles.h"

// The scores that open the three chests of a race.
struct EventRacingGoalData
{
    std::string NameEvent;
    int Milestones_1 = 0, Milestones_2 = 0, Milestones_3 = 0;
};
FIELDS(EventRacingGoalData, NameEvent, Milestones_1, Milestones_2, Milestones_3)

// One row for each kind of race.
struct TableEventRacingGoal
{
    static constexpr const char* TABLE_NAME = "Event_Racing_Goal";

    std::vector<EventRacingGoalData> datas; // in the order of the file

    static TableEventRacingGoal LoadLocalCfg();
};
