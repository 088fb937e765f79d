#pragma once

// The rules of the Racing event.
class EventRacingManager
{
public:
    static inline bool isLoadEventDone = true;

    static void GetData() {}
    static bool CanShowButton() { return false; } // there is no event yet
};
