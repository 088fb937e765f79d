#pragma once

#include "map/RunningMap.h"

// A test of the small games.
class RunningMiniGames : public RunningMap
{
};
