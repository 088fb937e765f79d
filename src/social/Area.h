#pragma once

#include "core/Fields.h"

// Where in the world a team is at home.
enum class Area
{
    None,
    Asia,
    NorthAmerica,
    SouthAmerica,
    Europe,
    Oceania,
    Africa,
    Antarctica
};
ENUM_NAMES(Area, None, Asia, NorthAmerica, SouthAmerica, Europe, Oceania, Africa, Antarctica)
