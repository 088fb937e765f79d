/*
 * Checks how server time is kept, how dates are read and how spans of time are put into words.
 * Clocks set by hand make the results exact, and Step moves them on without waiting. Tests whose
 * wording depends on the language load its texts before they ask for any.
 */
#include "core/Clocks.h"
#include "foundation/DateTimeUtils.h"
#include "foundation/Durations.h"
#include "foundation/I18nManager.h"
#include "foundation/TimeTexts.h"
#include "foundation/TimeUtils.h"

TEST(TimeUtils, TheServersTimeGoesOnWhateverTheDevicesClockSays)
{
    // The second argument puts local time 3600 seconds ahead of UTC, hence the hour between the
    // last two results. Before any sync the stable times are simply the device's.
    Clocks::SetByHand(1e9, 3600);
    EXPECT_EQ(TimeUtils::GetStableServerTime(), DateTime::UtcNow());
    EXPECT_EQ(TimeUtils::GetStableLocalTime(), DateTime::LocalNow());

    TimeUtils::SyncServerTime(DateTime(2024, 1, 1));
    Clocks::Step(90);
    // The device's clock is thrown back after the sync, yet the server's time has gone on by just
    // the 90 seconds stepped, from 00:00:00 to 00:01:30.
    Clocks::SetUtc(0);
    EXPECT_EQ(TimeUtils::GetStableServerTime().Text(), "2024/01/01 00:01:30");
    EXPECT_EQ(TimeUtils::GetStableLocalTime().Text(), "2024/01/01 01:01:30");
}

TEST(TimeUtils, TheDayEndsOneSecondBeforeMidnight)
{
    Clocks::SetByHand(0);
    TimeUtils::SyncServerTime(DateTime(2024, 3, 5, 23, 59, 59));
    // The result is the last second of the current day. At that very second it is still the 5th,
    // and one second later it moves on to the 6th.
    EXPECT_EQ(TimeUtils::GetTomorrowTimeStamp().Text(), "2024/03/05 23:59:59");
    Clocks::Step(1);
    EXPECT_EQ(TimeUtils::GetTomorrowTimeStamp().Text(), "2024/03/06 23:59:59");
}

TEST(DateTimeUtils, ReadsBothOrdersAndNothingElse)
{
    DateTime time(2000, 1, 1);
    // Month, day and hour lack their leading zeros, so parsing fails. TryParseExact then leaves
    // its argument as it was, while TryParseExactFormat resets it to DateTime().
    DateTimeUtils::TryParseExact("2024/3/5 7:08:09", time);
    EXPECT_EQ(time, DateTime(2000, 1, 1));
    EXPECT_FALSE(DateTimeUtils::TryParseExactFormat("2024/3/5 7:08:09", time));
    EXPECT_EQ(time, DateTime());
    EXPECT_TRUE(DateTimeUtils::TryParseExactFormatMM("03/05/2024 07:08:09", time));
    EXPECT_EQ(DateTimeUtils::ToStringFormatExact(time), "2024/03/05 07:08:09");
}

TEST(TimeTexts, PutsSecondsIntoPatterns)
{
    struct Case
    {
        const char* pattern;
        int seconds;
        const char *text, *countdown;
    };
    // The largest unit in a pattern takes the whole rest, so 3600 seconds are 60:00 without hours.
    // 90061 is 86400 + 3600 + 60 + 1, one of each unit; there the countdown leaves days and hours
    // unpadded. In %hhh and %mmm the third letter stays as the unit.
    for (const auto& [pattern, seconds, text, countdown] : {Case{"%mm:%ss", 59, "00:59", "00:59"},
                                                            {"%mm:%ss", 3600, "60:00", "60:00"},
                                                            {"%dd:%hh:%mm:%ss", 90061, "01:01:01:01", "1:1:01:01"},
                                                            {"%hhh:%mmm", 3660, "01h:01m", "01h:01m"},
                                                            {"%d days", 864000, "10 days", "10 days"}})
    {
        EXPECT_EQ(TimeTexts::GetTimeString(pattern, seconds), text);
        EXPECT_EQ(TimeTexts::GetTimeStringUIMap(pattern, seconds), countdown);
    }
}

TEST(TimeTexts, CountdownsFitTheirPlace)
{
    I18nManager::LoadTexts();
    struct Case
    {
        int seconds;
        const char *map, *brief;
    };
    // The map text changes its form at 25 hours: 89999 seconds are still 24:59:59, 90000 are 1d
    // 1h. The brief text leaves out zero hours after a day, so 86400 gives 1d 0m, but keeps zero
    // minutes after an hour. Zero seconds give empty texts.
    for (const auto& [seconds, map, brief] : {Case{0, "", ""},
                                              {59, "00:00:59", "59s"},
                                              {125, "00:02:05", "2m"},
                                              {3600, "01:00:00", "1h 0m"},
                                              {3665, "01:01:05", "1h 1m"},
                                              {86400, "24:00:00", "1d 0m"},
                                              {89999, "24:59:59", "1d 59m"},
                                              {90000, "1d 1h", "1d 1h"}})
    {
        EXPECT_EQ(TimeTexts::GetTimeStringUIMap(seconds), map);
        EXPECT_EQ(TimeTexts::GetShortTimeString(seconds), brief);
    }
}

TEST(Durations, HaveTheUnitsOfThePlayersLanguage)
{
    constexpr int kHour = 3600, kDay = 24 * kHour;
    struct Case
    {
        const char *language, *hours, *days, *countdown, *ago;
    };
    // Spanish puts a no-break space between number and unit, so an ordinary space in these strings
    // would not match. Countdowns pad the minutes to two digits after hours.
    for (const auto& [language, hours, days, countdown, ago] :
         {Case{"English", "1.5h", "2d 3h 4m", "3h:05m", "2 hours ago"},
          {"Japanese", "1.5時間", "2日3時間4分", "3時間05分", "2時間前"},
          {"Spanish", "1.5\u00a0h", "2\u00a0d 3\u00a0h 4\u00a0min", "3\u00a0h 05\u00a0min", "hace 2 horas"}})
    {
        I18nManager::LoadTexts(language);
        EXPECT_EQ(Durations::Hours(1.5), hours);
        EXPECT_EQ(Durations::DaysToMinutes(2 * kDay + 3 * kHour + 4 * 60), days);
        EXPECT_EQ(Durations::Countdown(3 * kHour + 5 * 60), countdown);
        EXPECT_EQ(TimeTexts::TimeAgo2(DateTime::UtcNow().AddSeconds(-2 * kHour)), ago);
    }
    I18nManager::LoadTexts();
    // Here the hours stay even when they are zero, while Countdown drops leading units that are:
    // 129 seconds are 2 * 60 + 9, and 7 have no minutes.
    EXPECT_EQ(Durations::DaysToMinutes(50 * 60), "0h 50m");
    EXPECT_EQ(Durations::Countdown(129), "2m:09s");
    EXPECT_EQ(Durations::Countdown(7), "7s");
}

TEST(TimeTexts, SayHowLongAgoSomethingWas)
{
    I18nManager::LoadTexts();
    constexpr double kHour = 3600, kDay = 24 * kHour;
    // With the clock standing still, the span between the given time and now is exactly the one in
    // the table.
    Clocks::SetByHand(1e9);
    // A time in the future counts as one second ago. Months and years are cut down, not rounded:
    // 45 days are still a month, 65 are two, and 800 are two years.
    const std::pair<double, const char*> cases[] = {
        {-5, "1 seconds ago"},        {5, "5 seconds ago"},        {119, "a minute ago"},
        {125, "2 minutes ago"},       {kHour, "a minute ago"},     {2 * kHour, "2 hours ago"},
        {1.5 * kDay, "yesterday"},    {5 * kDay, "5 days ago"},    {30.2 * kDay, "a month ago"},
        {45 * kDay, "a month ago"},   {65 * kDay, "2 months ago"}, {400 * kDay, "a year ago"},
        {365.2 * kDay, "a year ago"}, {800 * kDay, "2 years ago"}};
    for (const auto& [seconds, text] : cases)
        EXPECT_EQ(TimeTexts::TimeAgo2(DateTime::UtcNow().AddSeconds(-seconds)), text) << seconds;
}
