#pragma once

#include "foundation/RunKind.h"

// The term that names a run. A normal level has none: it has a number.
constexpr const char* RunTitle(RunKind run)
{
    switch (run)
    {
    case RunKind::EndLess:
        return "MapNavigation/EndLess_Mode";
    case RunKind::MiniEndLess:
        return "MapNavigation/Minigame_Timeup";
    case RunKind::EmergencyRush:
        return "EmergencyRush/Event_name1";
    case RunKind::Normal:
        break;
    }
    return nullptr;
}
