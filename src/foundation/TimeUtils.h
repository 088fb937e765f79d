#pragma once

#include "text/DateTime.h"

// The game's one notion of now: the server's time since the last login, the device's before the first.
// Once it is set, changes of the device's clock don't matter.
class TimeUtils
{
public:
    static void SyncServerTime(DateTime serverTime);
    static bool IsSynchronized();
    static DateTime GetStableServerTime(); // UTC
    static DateTime GetStableLocalTime();
    static DateTime GetTomorrowTimeStamp(); // the last second of this UTC day, with which daily features end

    // False on a device that doesn't know the time yet, and begins in 1970: no end may be moved there.
    static bool IsKnown(DateTime now) { return now.Year() >= 2024; }
};
