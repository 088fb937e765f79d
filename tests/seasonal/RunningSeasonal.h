#pragma once

#include "map/RunningMap.h"

// A test of the seasons.
class RunningSeasonal : public RunningMap
{
};
