#pragma once

#include "foundation/CallList.h"
#include "foundation/TYPE_ECONOMY.h"

#include <string>

// Tells what the player's balances gain and lose to whoever counts it, such as reports and tasks of the season.
class Balance
{
public:
    struct Change
    {
        std::string item; // "GEM", "COIN" or a booster's name
        int value = 0;    // as large as it is, also when it was taken off
        bool isTaken = false;
        TYPE_ECONOMY type{};
        std::string changeType, detail; // the reason, for the reports
    };

    static void Add(void (*call)(const Change&)) { calls.Add(call); }
    static void Tell(const Change& change) { calls.Tell(change); }

private:
    static inline CallList<const Change&> calls;
};
