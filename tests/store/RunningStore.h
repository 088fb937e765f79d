#pragma once

#include "map/RunningMap.h"

// A test of what is bought.
class RunningStore : public RunningMap
{
};
