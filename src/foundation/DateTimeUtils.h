#pragma once

#include "text/DateTime.h"

// Dates as saves and the server write them: "yyyy/MM/dd HH:mm:ss".
class DateTimeUtils
{
public:
    static std::string ToStringFormatExact(DateTime time) { return time.Text(); }

    // Another text gives false and the earliest date.
    static bool TryParseExactFormat(std::string_view time, DateTime& returnValue)
    {
        const auto parsed = DateTime::Parse(time);
        returnValue = parsed.value_or(DateTime());
        return parsed.has_value();
    }
};
