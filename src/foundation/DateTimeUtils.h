#pragma once

#include "text/DateTime.h"

// Dates as saves and the server write them: "yyyy/MM/dd HH:mm:ss".
class DateTimeUtils
{
public:
    static std::string ToStringFormatExact(DateTime time) { return time.Text(); }

    // Leaves returnValue as it is when the text is no date.
    static void TryParseExact(std::string_view time, DateTime& returnValue)
    {
        returnValue = DateTime::Parse(time).value_or(returnValue);
    }

    // Another text gives false and the earliest date.
    static bool TryParseExactFormat(std::string_view time, DateTime& returnValue)
    {
        return Parse(time, DateTime::kStored, returnValue);
    }
    // The same for dates that begin with the month, as the version file has them.
    static bool TryParseExactFormatMM(std::string_view time, DateTime& returnValue)
    {
        return Parse(time, "MM/dd/yyyy HH:mm:ss", returnValue);
    }

private:
    static bool Parse(std::string_view time, std::string_view pattern, DateTime& returnValue)
    {
        const auto parsed = DateTime::Parse(time, pattern);
        returnValue = parsed.value_or(DateTime());
        return parsed.has_value();
    }
};
