/*
 * Turns numbers of seconds and moments in the past into words for the player. Patterns go through
 * PutTime, which fills in days, hours, minutes and seconds from the largest down. The shorter
 * forms pick their units here and leave the wording to Durations, and TimeAgo2 picks a translated
 * term by the age of the moment.
 */
#include "foundation/TimeTexts.h"

#include "foundation/Durations.h"
#include "foundation/I18nManager.h"
#include "foundation/TimeUtils.h"
#include "text/Replace.h"

namespace
{
constexpr int kMinute = 60, kHour = 60 * kMinute, kDay = 24 * kHour;

// Puts one unit into the pattern, with two digits where the token is doubled. False when the pattern lacks it.
bool PutUnit(std::string& format, char unit, int value, bool mayPad = true)
{
    const std::string plain = std::to_string(value), token{'%', unit};
    // The doubled token has to be tried first: "%h" is also found in "%hh" and would leave a stray
    // "h" behind.
    return Replace(format, token + unit, mayPad && value <= 9 ? "0" + plain : plain) || Replace(format, token, plain);
}

std::string PutTime(std::string format, int seconds, bool padDays, bool padHours)
{
    // Both start as totals, and each is cut down only when the next larger unit found a place in
    // the pattern. So 90000 s as "%hh:%mm" are "25:00", but as "%d %hh:%mm" they are "01:00" after
    // the 1.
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

std::string Ago(std::int64_t count, const char* term)
{
    return I18nManager::GetTextI18n(term, {{"0", std::to_string(count)}});
}

std::string Ago(int count, const char* one, const char* many)
{
    // A count of 0 takes the singular term too.
    return Ago(count, count < 2 ? one : many);
}
}

std::string TimeTexts::GetTimeString(std::string format, int seconds)
{
    return PutTime(std::move(format), seconds, true, true);
}

std::string TimeTexts::GetTimeStringUIMap(std::string format, int seconds)
{
    // Five hours are "05" on their own, but "5" once a day stands before them.
    return PutTime(std::move(format), seconds, false, seconds < kDay);
}

std::string TimeTexts::GetTimeStringUIMap(int seconds)
{
    // A countdown that has ended shows nothing.
    if (seconds < 1)
        return {};
    // The pattern has no days, so the hours run on past 24: 89999 s are "24:59:59", and one second
    // later the words begin.
    if (seconds < kDay + kHour)
        return GetTimeStringUIMap("%hh:%mm:%ss", seconds);
    return Durations::Join(Durations::Days(seconds / kDay), Durations::Hours(seconds / kHour % 24));
}

std::string TimeTexts::GetShortTimeString(int numberSeconds)
{
    const int days = numberSeconds / kDay, hours = numberSeconds / kHour % 24;
    const std::string minutes = Durations::Minutes(numberSeconds / kMinute % 60);
    // At most two units are shown. After a whole day without further hours the minutes take the
    // second place, so that 86700 s read as one day and 5 minutes.
    if (days > 0)
        return Durations::Join(Durations::Days(days), hours > 0 ? Durations::Hours(hours) : minutes);
    if (hours > 0)
        return Durations::Join(Durations::Hours(hours), minutes);
    if (numberSeconds >= kMinute)
        return minutes;
    return numberSeconds > 0 ? Durations::Seconds(numberSeconds) : std::string();
}

std::string TimeTexts::TimeAgo2(DateTime dateTime)
{
    const double span = TimeUtils::GetStableServerTime() - dateTime;
    // Whole seconds in 64 bits, as a span of many years doesn't fit in an int.
    const auto seconds = static_cast<std::int64_t>(span);
    const int days = static_cast<int>(seconds / kDay);
    // A moment that lies a second or more ahead, as after a new sync, reads as one second ago.
    if (span <= kMinute)
        return Ago(seconds < 0 ? 1 : seconds % 60, "Time/Seconds_ago");
    if (span <= kHour)
        return Ago(static_cast<int>(seconds / kMinute % 60), "Time/Minute_ago", "Time/Minutes_ago");
    if (span <= kDay)
        return Ago(static_cast<int>(seconds / kHour % 24), "Time/Hour_ago", "Time/Hours_ago");
    // From one day up to two the whole days are 1, which gives "Yesterday".
    if (span <= 30 * kDay)
        return Ago(days, "Time/Yesterday", "Time/Days_ago");
    // Months are counted as 30 days and years as 365: 75 days are 2 months.
    if (span <= 365 * kDay)
        return Ago(days / 30, "Time/Month_ago", "Time/Months_ago");
    return Ago(days / 365, "Time/Year_ago", "Time/Years_ago");
}
