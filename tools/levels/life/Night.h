#pragma once

#include "Newcomer.h"
#include "life/Witness.h"

#include <random>

// The nights of a game that is never closed. In the morning it has to show what another one shows that is started then.
class Night
{
public:
    Night(TestGame& game, Newcomer& player, Witness& witness);

    bool Falls(); // at random moments, on whichever screen; always when he has had enough
    void Pass();

    // Stays until nothing more comes by itself, and says what the map shows then, a word for each.
    static std::string LookRound(TestGame& game, Newcomer& player);

private:
    std::string Started() const;

    TestGame& game;
    Newcomer& player;
    Witness& witness;
    std::mt19937_64 dice;
};
