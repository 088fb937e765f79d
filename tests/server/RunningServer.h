#pragma once

#include "map/RunningMap.h"

// A test of the game server and the account.
class RunningServer : public RunningMap
{
};
