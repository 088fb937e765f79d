#include "events/EventTime.h"

#include "foundation/TimeUtils.h"

#include <cmath>

namespace
{
std::optional<double> Left(std::string_view time)
{
    const auto parsed = DateTime::Parse(time);
    return parsed ? std::optional(*parsed - TimeUtils::GetStableServerTime()) : std::nullopt;
}
}

bool EventTime::HasPassed(std::string_view time)
{
    const auto left = Left(time);
    return left && *left <= 0;
}

bool EventTime::IsBetween(std::string_view start, std::string_view end)
{
    const auto left = Left(end);
    return HasPassed(start) && left && *left > 0;
}

int EventTime::SecondsUntil(std::string_view time)
{
    constexpr double kMost = 1e9; // a date of the year 9999 is no reason to wrap around
    return static_cast<int>(std::clamp(Left(time).value_or(-1), -kMost, kMost));
}
