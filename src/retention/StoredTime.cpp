/*
 * Turns spans into date texts for saves and back, with the stable server time as the one clock for
 * both directions. An unreadable text becomes nullopt in Until, and SecondsLeft passes that on.
 */
#include "retention/StoredTime.h"

#include "foundation/DateTimeUtils.h"
#include "foundation/TimeUtils.h"

std::string StoredTime::In(double seconds)
{
    return DateTimeUtils::ToStringFormatExact(TimeUtils::GetStableServerTime().AddSeconds(seconds));
}

std::optional<double> StoredTime::Until(const std::string& time)
{
    const auto date = DateTime::Parse(time);
    return date ? std::optional(*date - TimeUtils::GetStableServerTime()) : std::nullopt;
}

std::optional<int> StoredTime::SecondsLeft(const std::string& time)
{
    constexpr double kMost = 1e9; // a damaged date may lie anywhere
    const auto left = Until(time);
    // Clamped first, because converting a double outside the range of int is undefined. 90.7 gives
    // 90.
    return left ? std::optional(static_cast<int>(std::clamp(*left, -kMost, kMost))) : std::nullopt;
}
