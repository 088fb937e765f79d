#pragma once

#include "data/DataKey.h"

// The names under which the small games are kept. Saves hold them: see RenamedKeys.h before you change one.
namespace DataKey
{
// Module "EndLess". A hospital's number and a level follow.
namespace DataMinigameEndLess
{
inline constexpr Key NumFree = "NumFree";
}
}
