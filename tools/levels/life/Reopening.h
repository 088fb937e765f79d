#pragma once

#include "life/Witness.h"

#include <map>
#include <random>

// Compares a screen of the map, once all is done that there is to do in it, with the same one opened anew: everything
// has to show at once. Both are looked at in copies of the game, of which the player notices nothing.
class Reopening
{
public:
    Reopening(TestGame& game, Witness& witness);

    void Look();                            // between two acts; compares at random moments
    static bool IsCopy() { return isCopy; } // this process

private:
    struct Screen
    {
        std::string button; // of the map, that opens it
        int looks = 0;
    };

    // With a button the screen is opened anew. Empty when something else comes up meanwhile.
    std::vector<std::string> Read(const std::string& name, const std::string& button = {}) const;

    static inline bool isCopy = false;

    TestGame& game;
    Witness& witness;
    std::mt19937_64 dice;
    std::map<std::string, Screen> screens; // by name
};
