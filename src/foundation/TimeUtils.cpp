/*
 * Keeps the server's time of the last sync and adds the seconds that Clocks::Real has counted
 * since. Until the first sync the device's own clock answers instead.
 */
#include "foundation/TimeUtils.h"

#include "core/Clocks.h"

#include <optional>

namespace
{
struct LastSync
{
    DateTime server, local;
    double real; // seconds since the start
};
std::optional<LastSync> lastSync;
}

void TimeUtils::SyncServerTime(DateTime serverTime)
{
    // The local time is worked out once, here; a change of time zone shows only after the next
    // sync.
    lastSync = {serverTime, serverTime.UtcToLocal(), Clocks::Real()};
}

bool TimeUtils::IsSynchronized()
{
    return lastSync.has_value();
}

DateTime TimeUtils::GetStableServerTime()
{
    return lastSync ? lastSync->server.AddSeconds(Clocks::Real() - lastSync->real) : DateTime::UtcNow();
}

DateTime TimeUtils::GetStableLocalTime()
{
    return lastSync ? lastSync->local.AddSeconds(Clocks::Real() - lastSync->real) : DateTime::LocalNow();
}

DateTime TimeUtils::GetTomorrowTimeStamp()
{
    const DateTime now = GetStableServerTime();
    return {now.Year(), now.Month(), now.Day(), 23, 59, 59};
}
