/*
 * Gives the game one place to report gems, coins, boosters, customers, adverts and server
 * connections to. The methods are static and share no state, so callers need no instance and no
 * order; each passes "analytics" to NotBuilt and uses none of its arguments.
 */
#pragma once

#include "foundation/NotBuilt.h"
#include "startup/services/State_ConnectServer.h"

#include <map>
#include <string>

// A scoped enum declared this way is complete, with int beneath it, so it can be passed by value
// here. Its definition must keep int as its type.
enum class TYPE_ECONOMY;

// Tells the first analytics service what happens in the game.
class ByteBrewTracking
{
public:
    using Parameters = std::map<std::string, std::string>;

    static void TrackGemChange(const std::string&, TYPE_ECONOMY, const std::string&, int, const Parameters& = {})
    {
        NotBuilt("analytics");
    }
    static void TrackCoinChange(const std::string&, TYPE_ECONOMY, const std::string&, int, const Parameters& = {})
    {
        NotBuilt("analytics");
    }
    static void TrackAdsRewardComplete(const Parameters&, const std::string&) { NotBuilt("analytics"); }
    static void TrackCusInit(const Parameters& = {}) { NotBuilt("analytics"); }
    static void TrackCusOut(const Parameters&) { NotBuilt("analytics"); }
    static void TrackCusServeDone(const Parameters& = {}) { NotBuilt("analytics"); }
    static void TrackConnectServer(const std::string&, State_ConnectServer) { NotBuilt("analytics"); }
    static void TrackBoostChange(const std::string&, const std::string&, TYPE_ECONOMY, const Parameters& = {})
    {
        NotBuilt("analytics");
    }
};
