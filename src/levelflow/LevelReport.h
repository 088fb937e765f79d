#pragma once

#include "services/ByteBrewTracking.h"

// What the reports of every ended level say.
struct LevelReport
{
    static ByteBrewTracking::Parameters Parameters(int reached);
    static std::string Flag(bool value) { return value ? "True" : "False"; }
};
