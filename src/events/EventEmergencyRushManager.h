#pragma once

// The rules of the Emergency Rush. There is none yet.
class EventEmergencyRushManager
{
public:
    static inline bool isLoadEventDone = true;
    static inline int IDEvent = 1; // the hospital that it is played in

    static void GetData() {}
};
