#pragma once

// The rules of the Racing event.
class EventRacingManager
{
public:
    static bool CanShowButton() { return false; } // there is no event yet
};
