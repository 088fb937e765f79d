#pragma once

#include <algorithm>
#include <iterator>
#include <string>

// Numbers of the game server's client.
struct APIConstants
{
    static inline std::string API_SOCKET_URL; // the team chat's; "https://…/socket.io/"

    static inline int DEFAULT_TIME_SCHEDULE = 5; // seconds between two uploads of the save

    // Seconds before each new try; the last holds for all later ones.
    static constexpr double DEFAULT_TIME_RETRY[] = {5, 7, 10, 14};
    static double RetryAfter(int tries)
    {
        return DEFAULT_TIME_RETRY[std::min<std::size_t>(tries, std::size(DEFAULT_TIME_RETRY) - 1)];
    }
};
