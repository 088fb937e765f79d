#pragma once

#include "life/Witness.h"

// What comes to each player unasked once he is far enough, or once the calendar says so, however he plays. Each may let
// others go first for a number of sessions.
class Promises
{
public:
    explicit Promises(Witness& witness) : witness(witness) {}

    void Look();  // each frame
    void Check(); // as a session ends

private:
    Witness& witness;
    int level = 0; // with which the session began
};
