/*
 * Measures stored moments against the stable server time; the questions all go through Until, so
 * unreadable text is recognised in one place.
 */
#include "foundation/StoredTime.h"

#include "foundation/TimeUtils.h"

std::string StoredTime::In(double seconds)
{
    return TimeUtils::GetStableServerTime().AddSeconds(seconds).Text();
}

std::optional<double> StoredTime::Until(std::string_view time)
{
    const auto date = DateTime::Parse(time);
    return date ? std::optional(*date - TimeUtils::GetStableServerTime()) : std::nullopt;
}

std::optional<int> StoredTime::SecondsLeft(std::string_view time)
{
    // Clamped before the cast, as a double outside the range of int has no defined result.
    constexpr double kMost = 1e9; // a damaged date may lie anywhere
    const auto left = Until(time);
    return left ? std::optional(static_cast<int>(std::clamp(*left, -kMost, kMost))) : std::nullopt;
}

bool StoredTime::HasPassed(std::string_view time)
{
    // Unreadable text counts as 1 second ahead, so it hasn't passed; a moment exactly now has.
    return Until(time).value_or(1) <= 0;
}

bool StoredTime::IsBetween(std::string_view start, std::string_view end)
{
    return HasPassed(start) && Until(end).value_or(0) > 0;
}
