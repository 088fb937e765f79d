#pragma once

#include <optional>
#include <string>

// Moments of the game's clock as saves keep them. A text that is no date gives nothing.
class StoredTime
{
public:
    static std::string In(double seconds); // from now on
    static std::optional<double> Until(const std::string& time);
    static std::optional<int> SecondsLeft(const std::string& time); // whole ones; below 0 once it has passed
};
