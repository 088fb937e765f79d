#pragma once

#include "map/RunningMap.h"

// A test of the live events.
class RunningEvents : public RunningMap
{
};
