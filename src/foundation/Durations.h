#pragma once

#include <string>

// How long something takes, in the units of the player's language. The samples are English.
namespace Durations
{
std::string Days(int count);
std::string Hours(double count); // "1.5h"
std::string Minutes(int count);
std::string Seconds(int count); // "45s"

std::string Join(const std::string& longer, const std::string& shorter); // "1d 4h"
std::string DaysToMinutes(int seconds);                                  // "2d 3h 4m"; days only where there are any
std::string Countdown(int seconds);                                      // "1h:05m", "2m:09s", "7s"
}
