/*
 * Reads, prints and reckons with dates from year 1 on. Parsing demands the exact pattern and a
 * real date, and gives no value otherwise, whereas arithmetic that leaves the range throws.
 * Differences are in seconds, and the current time comes from Clocks, which the last test sets by
 * hand.
 */
#include "text/DateTime.h"

#include "core/Clocks.h"

TEST(DateTime, TextsAreTakenToTheLetter)
{
    constexpr std::string_view monthFirst = "MM/dd/yyyy HH:mm:ss";
    const DateTime time(2024, 3, 5, 7, 8, 9);
    EXPECT_EQ(time.Text(), "2024/03/05 07:08:09");
    EXPECT_EQ(time.Text(monthFirst), "03/05/2024 07:08:09");
    EXPECT_EQ(DateTime::Parse("2024/03/05 07:08:09"), time);
    EXPECT_EQ(DateTime::Parse("03/05/2024 07:08:09", monthFirst), time);
    // Among these are missing zeros, outer spaces, a sign, hour 24, month 0, year 0 and a 29
    // February in a common year.
    for (const auto* text : {"", "2024/3/5 7:08:09", " 2024/03/05 07:08:09", "2024/03/05 07:08:09 ",
                             "2024-03-05 07:08:09", "2024/03/05 24:00:00", "2023/02/29 00:00:00", "2024/00/05 07:08:09",
                             "0000/03/05 07:08:09", "2024/03/05 07:08:+9", "03/05/2024 07:08:09"})
        EXPECT_FALSE(DateTime::Parse(text)) << text;
}

TEST(DateTime, CountsOverLeapDaysAndYears)
{
    const DateTime time(2024, 2, 28, 23, 59, 59);
    EXPECT_EQ(time.AddSeconds(1).Text(), "2024/02/29 00:00:00");
    EXPECT_EQ(time.AddDays(366).Text(), "2025/02/28 23:59:59");
    EXPECT_EQ(time.Midnight().Text(), "2024/02/28 00:00:00");
    EXPECT_EQ(time - time.AddDays(-0.5), 43200);
    // Time is kept in milliseconds, so 0.0014 seconds become 0.001.
    EXPECT_EQ(time.AddSeconds(0.0014) - time, 0.001);
    EXPECT_EQ(DateTime().Text(), "0001/01/01 00:00:00");
    EXPECT_THROW(DateTime().AddSeconds(-1), std::out_of_range);
    EXPECT_THROW(time.AddDays(1e300), std::out_of_range);
}

TEST(DateTime, NowFollowsTheClocks)
{
    // The second value is the local offset in seconds: 7 hours turn 07:08 into 14:08.
    Clocks::SetByHand(1709622489, 7 * 3600);
    EXPECT_EQ(DateTime::UtcNow().Text(), "2024/03/05 07:08:09");
    EXPECT_EQ(DateTime::LocalNow().Text(), "2024/03/05 14:08:09");
}
