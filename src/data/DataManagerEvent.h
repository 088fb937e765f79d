#pragma once

#include "foundation/Event.h"

enum class REWARD_TYPE;

// Tells the screens that something of the player's has changed; they read the new value themselves.
class DataManagerEvent
{
public:
    static inline Event<> onCurrencyChange; // coins and gems
    static inline Event<> onBoostChange;
    static inline Event<> onHeartChange;
    static inline Event<> onInfinityHeartChange;
    static inline Event<> onSSPPointChange;
    static inline Event<> onSSPLevelChange;
    static inline Event<> onTypeUserChange; // the money spent, and with it the spending type

    // Raises the event of that kind of reward; many kinds have none.
    static void RaiseCurrencyEvents(REWARD_TYPE type);
    static void RaiseOnTypeUserChange() { onTypeUserChange.Raise(); }
};
