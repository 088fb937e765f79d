#pragma once

#include "data/DataKey.h"

// The names under which the seasons are kept. Saves hold them: see RenamedKeys.h before you change one.
namespace DataKey
{
// The current season, in the module "IAP".
namespace DataSeasonPassKey
{
inline constexpr Key ID = "IDSSP";
inline constexpr Key IDBundle = "IDBundle";
inline constexpr Key SSPTime = "SSP_time";
inline constexpr Key SSPTimeStart = "SSP_timeStart";
inline constexpr Key SSPTypeGold = "gold";
inline constexpr Key IDSeasonPass = "IDSeasonPass";
inline constexpr Key SSPTypeFree = "free";
inline constexpr Key Recent = "SSP_recent";
}

// Module "Happiness".
namespace DataHappinessKey
{
inline constexpr Key OpenHappiness = "OpenHappiness";
inline constexpr Key Day = "Day";
inline constexpr Key Time = "Time";
}
}
