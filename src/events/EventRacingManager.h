#pragma once

#include "foundation/NotBuilt.h"

// The race between players.
class EventRacingManager
{
public:
    static inline bool isLoadEventDone = true;

    static void GetData() {}
    static bool CanShowButton() { return false; }            // there is none yet
    static void AddScore(int, int) { NotBuilt("the race"); } // kind of race, points
};
