#pragma once

#include "core/Fields.h"

// The currency of which there is too little.
enum class INSUFFICIENT_TYPE
{
    COIN,
    GEM
};
ENUM_NAMES(INSUFFICIENT_TYPE, COIN, GEM)
