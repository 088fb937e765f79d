#pragma once

#include "foundation/NotBuilt.h"

// The rules of the Emergency Rush. There is none yet.
class EventEmergencyRushManager
{
public:
    static inline bool isLoadEventDone = true;
    static inline int IDEvent = 1; // the hospital that it is played in

    static void GetData() {}
    static void AddScore(int) { NotBuilt("the Emergency Rush"); }
    static void PushScore() { NotBuilt("the Emergency Rush"); }
};
