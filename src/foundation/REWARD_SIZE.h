#pragma once

#include "core/Fields.h"

// The two sizes in which the picture of a reward exists.
enum class REWARD_SIZE
{
    SMALL,
    LARGE
};
ENUM_NAMES(REWARD_SIZE, SMALL, LARGE)
