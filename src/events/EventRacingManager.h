#pragma once

#include "events/RaceScore.h"
#include "foundation/NotBuilt.h"

// The race between players.
class EventRacingManager
{
public:
    static inline bool isLoadEventDone = true;
    static inline int score = 0; // points of the running level

    static void GetData() {}

    static bool CanPlayEvent() { return false; }
    static void PushScore() { NotBuilt("the race"); }              // of the level that was won
    static bool CanShowButton() { return false; }                  // there is none yet
    static void AddScore(RaceScore, int) { NotBuilt("the race"); } // points
    static void CountServed(int item)                              // of which only medicines count
    {
        if (item == 1 || item == 3 || item == 6 || item == 16)
            AddScore(RaceScore::MedicineServed, 1);
    }
};
