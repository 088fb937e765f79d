#pragma once

#include "core/Fields.h"

// Where the nurse is seen.
enum class FASHION
{
    GAMEPLAY, // with her tray
    POPUP
};
ENUM_NAMES(FASHION, GAMEPLAY, POPUP)
