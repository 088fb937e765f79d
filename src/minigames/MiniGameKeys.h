#pragma once

#include "data/DataKey.h"

// The names under which the small games are kept. Saves hold them for good: never change one.
namespace DataKey
{
// In the same: followed by the card and its level.
namespace DataMinigameEndLess
{
inline constexpr Key NumFree = "NumFree";
}
}
