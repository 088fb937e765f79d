#pragma once

#include <string_view>

// The times of a live event, as its server writes them: "2026/12/25 18:00:00", in UTC.
class EventTime
{
public:
    static bool IsBetween(std::string_view start, std::string_view end); // end isn't in it
    static bool HasPassed(std::string_view time);                        // false for a text that is no time
    static int SecondsUntil(std::string_view time); // below 0 once it has passed; -1 for a text that is no time
};
