#pragma once

#include "map/RunningMap.h"

// A test of teams and chat.
class RunningSocial : public RunningMap
{
};
