#pragma once

#include <string>

class DateTime;

// Times as the player reads them.
class TimeTexts
{
public:
    // Puts the seconds into a pattern: %d days, %h hours, %m minutes, %s seconds, %dd and its like with two digits.
    // A unit whose larger one isn't in the pattern counts all of it: 3725 s as "%mm:%ss" are "62:05".
    static std::string GetTimeString(std::string format, int seconds);

    // The same for countdowns: days always stand without a zero in front, and so do the hours after a whole day.
    static std::string GetTimeStringUIMap(std::string format, int seconds);
    static std::string GetTimeStringUIMap(int seconds); // "01:01:05", from 25 hours on "1d 1h"

    static std::string GetShortTimeString(int numberSeconds); // "59s", "2m", "1h 1m", "1d 0m"

    static std::string TimeAgo2(DateTime dateTime); // "2 hours ago"
};
