#pragma once

#include "app/TestGame.h"

#include <map>
#include <string>

// What somebody does between two levels: he looks at what glows, takes his presents, builds, and buys the upgrades that
// are recommended.
class HomeVisit
{
public:
    explicit HomeVisit(TestGame& game) : game(&game) {}

    bool ActOnce(); // false when there is nothing left to do

private:
    bool TakePresent();
    bool MoveOn();
    bool Improve();
    bool Build();
    bool FollowDot();
    bool TurnPage();
    bool Tap(const GameObject& object);

    TestGame* game;
    std::map<std::string, int> taps; // on this visit
};
