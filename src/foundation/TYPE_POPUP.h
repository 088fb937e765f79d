#pragma once

#include "core/Fields.h"

// Who opened a popup, as reports say it.
enum class TYPE_POPUP
{
    CLICK_OPEN, // the player
    AUTO_SHOW   // the game
};
ENUM_NAMES(TYPE_POPUP, CLICK_OPEN, AUTO_SHOW)
