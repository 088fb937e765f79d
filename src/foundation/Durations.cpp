/*
 * Turns counts and lengths in seconds into texts of the player's language. The one-unit functions
 * fill a translated term through I18nManager, DaysToMinutes nests their results with Join, and
 * Countdown has terms of its own. These last two divide whole numbers, so what a format doesn't
 * show is cut off, not rounded.
 */
#include "foundation/Durations.h"

#include "foundation/I18nManager.h"
#include "text/Numbers.h"

namespace
{
constexpr int kMinute = 60, kHour = 60 * kMinute, kDay = 24 * kHour;

std::string TwoDigits(int number)
{
    return (number < 10 ? "0" : "") + std::to_string(number);
}
}

std::string Durations::Days(int count)
{
    return I18nManager::GetTextI18n("Time/Days", {{"0", std::to_string(count)}});
}

std::string Durations::Hours(double count)
{
    return I18nManager::GetTextI18n("Time/Hours", {{"0", Numbers::Text(static_cast<float>(count))}});
}

std::string Durations::Minutes(int count)
{
    return I18nManager::GetTextI18n("Time/Minutes", {{"0", std::to_string(count)}});
}

std::string Durations::Seconds(int count)
{
    return I18nManager::GetTextI18n("Time/Seconds", {{"0", std::to_string(count)}});
}

std::string Durations::Join(const std::string& longer, const std::string& shorter)
{
    return I18nManager::GetTextI18n("Time/Two_units", {{"0", longer}, {"1", shorter}});
}

std::string Durations::DaysToMinutes(int seconds)
{
    // For 183840 seconds this gives 51 % 24 = 3 hours and 3064 % 60 = 4 minutes; the 2 days are
    // put before them below.
    const std::string rest = Join(Hours(seconds / kHour % 24), Minutes(seconds / kMinute % 60));
    return seconds < kDay ? rest : Join(Days(seconds / kDay), rest);
}

std::string Durations::Countdown(int seconds)
{
    // Hours aren't wrapped at a day: 90000 seconds show 25 hours and 00 minutes.
    const int hours = seconds / kHour, minutes = seconds / kMinute % 60;
    if (hours > 0)
        return I18nManager::GetTextI18n("Time/Left_hours", {{"0", std::to_string(hours)}, {"1", TwoDigits(minutes)}});
    if (minutes > 0)
        return I18nManager::GetTextI18n("Time/Left_minutes",
                                        {{"0", std::to_string(minutes)}, {"1", TwoDigits(seconds % 60)}});
    return I18nManager::GetTextI18n("Time/Left_seconds", {{"0", std::to_string(seconds)}});
}
