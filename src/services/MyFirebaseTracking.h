#pragma once

#include "foundation/NotBuilt.h"
#include "foundation/TYPE_POPUP.h"

#include <map>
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

    // Purchases
    static void TrackIAPClickBuySuccess(const std::string&, TYPE_POPUP, const std::string&)
    {
        NotBuilt("the second analytics service");
    }
    static void TrackInAppPurchase(const std::string&, int, const std::string&)
    {
        NotBuilt("the second analytics service");
    }
    static void TrackEvent(const std::string&, const std::map<std::string, std::string>&)
    {
        NotBuilt("the second analytics service");
    }

    // What the player is like
    static void SetUserProperties(const std::string&, const std::string&) { NotBuilt("the second analytics service"); }
    static void SetIAPCount(int) { NotBuilt("the second analytics service"); } // purchases ever
    static void SetIAACount(int) { NotBuilt("the second analytics service"); } // adverts watched for a reward, ever
};
