#pragma once

// Numbers of the game server's client.
struct APIConstants
{
    static inline int DEFAULT_TIME_SCHEDULE = 5; // seconds between two saves to the cloud
};
