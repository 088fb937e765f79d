#pragma once

#include "popups/PopWindowsBase.h"

// Warns that leaving a level loses the racing points that were earned in it. Going on then calls the popup that asked.
class EventRacingWarning final : public PopWindowsBase
{
public:
    enum class Kind
    {
        Quit,
        Restart,
        NoHelp // a level that is about to be lost gets none
    };
    Kind typeWarning = Kind::Quit;
};
