#pragma once

#include "HomeVisit.h"
#include "LevelPlayer.h"

// Somebody who has just installed the game. He taps where a hand points, and otherwise what leads on.
class Newcomer
{
public:
    // Where he doesn't care for what the nurse says, he taps beside it.
    enum class Manners
    {
        Listens,
        Ignores
    };

    Newcomer(TestGame& game, Manners manners) : game(game), manners(manners), visit(game) {}

    void Start();                               // the game, up to its first map
    bool ReachLevel(int level, double seconds); // false when he is stuck or loses too often

    void ActOnce();

private:
    bool Answer(); // a tutorial's step that shows
    bool TapAny(std::initializer_list<const char*> names);

    TestGame& game;
    const Manners manners;
    HomeVisit visit;
};
