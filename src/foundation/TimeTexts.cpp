#include "foundation/TimeTexts.h"

#include "foundation/TimeUtils.h"
#include "text/Replace.h"

namespace
{
constexpr int kMinute = 60, kHour = 60 * kMinute, kDay = 24 * kHour;

// Puts one unit into the pattern, with two digits where the token is doubled. False when the pattern lacks it.
bool PutUnit(std::string& format, char unit, int value, bool mayPad = true)
{
    const std::string plain = std::to_string(value), token{'%', unit};
    return Replace(format, token + unit, mayPad && value <= 9 ? "0" + plain : plain) || Replace(format, token, plain);
}

std::string PutTime(std::string format, int seconds, bool padDays, bool padHours)
{
    int hours = seconds / kHour, minutes = seconds / kMinute;
    if (PutUnit(format, 'd', seconds / kDay, padDays))
        hours %= 24;
    if (PutUnit(format, 'h', hours, padHours))
        minutes %= 60;
    if (PutUnit(format, 'm', minutes))
        seconds %= 60;
    PutUnit(format, 's', seconds);
    return format;
}

std::string Ago(int count, const char* one, const std::string& many)
{
    return count < 2 ? one : std::to_string(count) + " " + many + " ago";
}
}

std::string TimeTexts::GetTimeString(std::string format, int seconds)
{
    return PutTime(std::move(format), seconds, true, true);
}

std::string TimeTexts::GetTimeStringUIMap(std::string format, int seconds)
{
    return PutTime(std::move(format), seconds, false, seconds < kDay);
}

std::string TimeTexts::GetTimeStringUIMap(int seconds)
{
    if (seconds < 1)
        return {};
    return GetTimeStringUIMap(seconds < kDay + kHour ? "%hh:%mm:%ss" : "%ddd %hhh", seconds);
}

std::string TimeTexts::GetShortTimeString(int numberSeconds)
{
    const int days = numberSeconds / kDay, hours = numberSeconds / kHour % 24;
    const std::string minutes = std::to_string(numberSeconds / kMinute % 60) + "m";
    if (days > 0)
        return std::to_string(days) + "d " + (hours > 0 ? std::to_string(hours) + "h" : minutes);
    if (hours > 0)
        return std::to_string(hours) + "h " + minutes;
    if (numberSeconds >= kMinute)
        return minutes;
    return numberSeconds > 0 ? std::to_string(numberSeconds) + "s" : std::string();
}

std::string TimeTexts::TimeAgo2(DateTime dateTime)
{
    const double span = TimeUtils::GetStableServerTime() - dateTime;
    const auto seconds = static_cast<std::int64_t>(span);
    const int days = static_cast<int>(seconds / kDay);
    if (span <= kMinute)
        return std::to_string(seconds < 0 ? 1 : seconds % 60) + " seconds ago";
    if (span <= kHour)
        return Ago(static_cast<int>(seconds / kMinute % 60), "a minute ago", "minutes");
    if (span <= kDay)
        return Ago(static_cast<int>(seconds / kHour % 24), "an hour ago", "hours");
    if (span <= 30 * kDay)
        return Ago(days, "yesterday", "days");
    if (span <= 365 * kDay)
        return days < 31 ? "a month ago" : std::to_string(days / 30) + " months ago";
    return days < 366 ? "a year ago" : std::to_string(days / 365) + " years ago";
}
