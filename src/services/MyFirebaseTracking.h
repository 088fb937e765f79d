#pragma once

#include "foundation/NotBuilt.h"

#include <string>

// Tells the second analytics service what happens in the game.
class MyFirebaseTracking
{
public:
    // A level of 0 stands for the player's own.
    static void TrackEarnSource(const std::string&, const std::string&, const std::string&, int, int)
    {
        NotBuilt("the second analytics service");
    }
    static void TrackSpentSource(const std::string&, const std::string&, const std::string&, int, int)
    {
        NotBuilt("the second analytics service");
    }

    // The number of the patient in his level
    static void TrackConstructions(int, const std::string&) { NotBuilt("the second analytics service"); }
    static void TrackCusInit(int) { NotBuilt("the second analytics service"); }
    static void TrackCusServe(int) { NotBuilt("the second analytics service"); }
    static void TrackCusServeDone(int) { NotBuilt("the second analytics service"); }

    // How a level ended, and the coins that it paid.
    enum class LevelEnd
    {
        Lost,
        Won,
        Quit,
        WonEndless = 4,
        WonRush
    };
    static void TrackLevelEnd(int, LevelEnd, int) { NotBuilt("the second analytics service"); }
    static void TrackLevelEndMinigame(int, LevelEnd, int) { NotBuilt("the second analytics service"); }

    // What the player is like
    static void SetUserProperties(const std::string&, const std::string&) { NotBuilt("the second analytics service"); }
    static void SetIAACount(int) { NotBuilt("the second analytics service"); } // adverts watched for a reward, ever
};
