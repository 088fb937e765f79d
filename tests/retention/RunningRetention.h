#pragma once

#include "map/RunningMap.h"

// A test of what lets players come back.
class RunningRetention : public RunningMap
{
};
