#pragma once

#include "foundation/CallList.h"

// What the features do when the player's next day begins, in the order in which their folders were registered.
class NewDay
{
public:
    static void Add(void (*call)()) { calls.Add(call); }
    static void Begin() { calls.Tell(); }

private:
    static inline CallList<> calls;
};
