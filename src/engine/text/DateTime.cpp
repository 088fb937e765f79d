/*
 * Keeps a moment as milliseconds since the start of the year 1 and turns it into calendar numbers
 * and texts and back. The constructor and AddSeconds check the range, the other ways to make a
 * date go through them, and Midnight only rounds down. So the count is never negative, and plain
 * division and remainder are enough to take it apart. Parse and Text walk their patterns with the
 * same LettersAt, so both see the same runs of letters.
 */
#include "text/DateTime.h"

#include "core/Clocks.h"

#include <chrono>
#include <cmath>
#include <stdexcept>

namespace
{
using std::chrono::days;
using std::chrono::sys_days;

constexpr std::int64_t kSecond = 1000;
constexpr std::int64_t kMinute = 60 * kSecond;
constexpr std::int64_t kHour = 60 * kMinute;
constexpr std::int64_t kDay = 24 * kHour;
constexpr sys_days kFirstDay = std::chrono::year(1) / 1 / 1;
constexpr sys_days kLastDay = std::chrono::year(9999) / 12 / 31;
// The first millisecond after the last day: 3652059 days make 315537897600000, which a double
// still holds exactly, as AddSeconds needs.
constexpr std::int64_t kDateTimeEnd = ((kLastDay - kFirstDay).count() + 1) * kDay;

std::chrono::year_month_day Calendar(std::int64_t milliseconds)
{
    return kFirstDay + days(milliseconds / kDay);
}

// The numbers of a date in the order of the letters that stand for them.
constexpr std::string_view kDateLetters = "yMdHms";
using DateNumbers = std::array<int, kDateLetters.size()>;

// How often the letter at this place repeats, or 0 when it is no letter of a date. In "yyyy/MM"
// that is 4 at place 0, 0 at the slash and 2 at place 5.
size_t LettersAt(std::string_view pattern, size_t at)
{
    if (kDateLetters.find(pattern[at]) == std::string_view::npos)
        return 0;
    const size_t end = pattern.find_first_not_of(pattern[at], at);
    return std::min(end, pattern.size()) - at;
}

// Takes digits alone, so a sign or a blank inside a number makes Parse fail; "07" gives 7.
std::optional<int> WholeDigits(std::string_view digits)
{
    int number = 0;
    for (const char digit : digits)
    {
        if (digit < '0' || digit > '9')
            return {};
        number = number * 10 + (digit - '0');
    }
    return number;
}

bool IsDateTime(const DateNumbers& numbers)
{
    const auto [year, month, day, hour, minute, second] = numbers;
    const std::chrono::year_month_day date{std::chrono::year(year), std::chrono::month(static_cast<unsigned>(month)),
                                           std::chrono::day(static_cast<unsigned>(day))};
    const auto isBelow = [](int number, int end) { return number >= 0 && number < end; };
    // date.ok() knows the length of each month: February 29 passes in 2024 and fails in 2023.
    return year >= 1 && year <= 9999 && date.ok() && isBelow(hour, 24) && isBelow(minute, 60) && isBelow(second, 60);
}
}

DateTime::DateTime(int year, int month, int day, int hour, int minute, int second)
{
    if (!IsDateTime({year, month, day, hour, minute, second}))
        throw std::out_of_range("no such date");
    const sys_days date = std::chrono::year(year) / month / day;
    milliseconds = (date - kFirstDay).count() * kDay + hour * kHour + minute * kMinute + second * kSecond;
}

DateTime DateTime::UtcNow()
{
    return FromUnix(Clocks::Utc());
}

DateTime DateTime::LocalNow()
{
    return UtcNow().UtcToLocal();
}

DateTime DateTime::FromUnix(double seconds)
{
    return DateTime(1970, 1, 1).AddSeconds(seconds);
}

DateTime DateTime::UtcToLocal() const
{
    // The offset is in seconds. Nothing in the result tells it from a UTC time, so it must not be
    // converted twice.
    return AddSeconds(static_cast<double>(Clocks::LocalOffset()));
}

std::optional<DateTime> DateTime::Parse(std::string_view text, std::string_view pattern)
{
    if (text.size() != pattern.size())
        return {};
    // Parts that the pattern lacks keep these values, with zeros for the time: "HH:mm" gives a
    // time on 0001/01/01.
    DateNumbers numbers{1, 1, 1};
    for (size_t at = 0; at < pattern.size();)
    {
        const size_t letters = LettersAt(pattern, at);
        if (letters == 0 && text[at] != pattern[at])
            return {};
        if (letters > 0)
        {
            const auto number = WholeDigits(text.substr(at, letters));
            if (!number)
                return {};
            numbers[kDateLetters.find(pattern[at])] = *number;
        }
        // Text and pattern have the same length, so one index serves both; a plain character moves
        // it by one.
        at += std::max<size_t>(letters, 1);
    }
    // Checked before the constructor, which would throw, while Parse answers a bad text with
    // nothing.
    if (!IsDateTime(numbers))
        return {};
    return std::make_from_tuple<DateTime>(numbers);
}

std::string DateTime::Text(std::string_view pattern) const
{
    const DateNumbers numbers{Year(), Month(), Day(), Hour(), Minute(), Second()};
    std::string text(pattern);
    for (size_t at = 0; at < pattern.size();)
    {
        const size_t letters = LettersAt(pattern, at);
        int rest = letters > 0 ? numbers[kDateLetters.find(pattern[at])] : 0;
        // Writes the digits from the right with zeros in front: month 3 under "MM" gives '3', then
        // '0'. A run too short for its number keeps the last digits, so "yy" turns 2024 into "24".
        for (size_t place = at + letters; place > at; rest /= 10)
            text[--place] = static_cast<char>('0' + rest % 10);
        at += std::max<size_t>(letters, 1);
    }
    return text;
}

int DateTime::Year() const
{
    return static_cast<int>(Calendar(milliseconds).year());
}

int DateTime::Month() const
{
    return static_cast<int>(static_cast<unsigned>(Calendar(milliseconds).month()));
}

int DateTime::Day() const
{
    return static_cast<int>(static_cast<unsigned>(Calendar(milliseconds).day()));
}

int DateTime::Hour() const
{
    return static_cast<int>(milliseconds % kDay / kHour);
}

int DateTime::Minute() const
{
    return static_cast<int>(milliseconds % kHour / kMinute);
}

int DateTime::Second() const
{
    return static_cast<int>(milliseconds % kMinute / kSecond);
}

DateTime DateTime::Midnight() const
{
    DateTime midnight;
    midnight.milliseconds = milliseconds / kDay * kDay;
    return midnight;
}

DateTime DateTime::AddSeconds(double seconds) const
{
    // Rounds to whole milliseconds: 1.2346 seconds add 1235, and 0.0004 add nothing.
    const double sum = static_cast<double>(milliseconds) + std::round(seconds * kSecond);
    // Negated so that NaN, which fails both comparisons, throws too. It has to come before the
    // cast, which is undefined for a double that doesn't fit the integer.
    if (!(sum >= 0 && sum < static_cast<double>(kDateTimeEnd)))
        throw std::out_of_range("a date outside the years 1 to 9999");
    DateTime result;
    result.milliseconds = static_cast<std::int64_t>(sum);
    return result;
}

DateTime DateTime::AddDays(double days) const
{
    // A day is a fixed 86400 seconds, and fractions count: 0.5 adds 43200.
    return AddSeconds(days * (kDay / kSecond));
}

double operator-(DateTime later, DateTime earlier)
{
    // Keeps the fraction, so 1500 milliseconds give 1.5; negative when the first date is the
    // earlier one.
    return static_cast<double>(later.milliseconds - earlier.milliseconds) / kSecond;
}
