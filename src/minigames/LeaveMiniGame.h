#pragma once

// The way out of the small games.
struct LeaveMiniGame
{
    static void ToMap();
};
