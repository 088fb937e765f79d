#pragma once

#include "map/RunningMap.h"

// A test of the tutorial.
class RunningTutorial : public RunningMap
{
};
