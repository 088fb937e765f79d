#pragma once

#include <optional>
#include <string>
#include <string_view>

// Moments of the game's clock as saves and the game server write them: "2026/12/25 18:00:00", in UTC. What is no such
// text gives nothing, and has neither passed nor still to come.
class StoredTime
{
public:
    static std::string In(double seconds); // from now on

    static std::optional<double> Until(std::string_view time);
    static std::optional<int> SecondsLeft(std::string_view time); // whole ones; below 0 once it has passed
    static bool HasPassed(std::string_view time);
    static bool IsBetween(std::string_view start, std::string_view end); // end isn't in it
};
