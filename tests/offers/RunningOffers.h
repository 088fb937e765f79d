#pragma once

#include "map/RunningMap.h"

// A test of the offers.
class RunningOffers : public RunningMap
{
};
