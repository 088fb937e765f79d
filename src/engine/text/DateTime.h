#pragma once

#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

// A date and time of day to the millisecond, in the years 1 to 9999, without a time zone of its own.
class DateTime
{
public:
    static constexpr std::string_view kStored = "yyyy/MM/dd HH:mm:ss"; // as saves and server answers have it

    DateTime() = default; // 0001/01/01 00:00:00, the earliest one
    DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);

    static DateTime UtcNow();   // by the device's clock
    static DateTime LocalNow(); // likewise
    static DateTime FromUnix(double seconds);
    DateTime UtcToLocal() const;

    // The text must match the pattern to the letter, each number with all its digits.
    static std::optional<DateTime> Parse(std::string_view text, std::string_view pattern = kStored);
    std::string Text(std::string_view pattern = kStored) const;

    int Year() const;
    int Month() const;
    int Day() const;
    int Hour() const;
    int Minute() const;
    int Second() const;
    DateTime Midnight() const; // at which this day began

    // Throw std::out_of_range when the result isn't in the years 1 to 9999.
    DateTime AddSeconds(double seconds) const;
    DateTime AddDays(double days) const;

    friend double operator-(DateTime later, DateTime earlier); // in seconds
    auto operator<=>(const DateTime&) const = default;

private:
    std::int64_t milliseconds = 0; // since the earliest
};
