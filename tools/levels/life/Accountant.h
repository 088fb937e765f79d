#pragma once

#include "life/Witness.h"
#include "services/Analytics.h"

// Compares the player's purse with what the game says that he gets and pays, and that with what his presents hold and
// what he is shown. Nothing may come twice or never, also when the game is killed.
class Accountant
{
public:
    explicit Accountant(Witness& witness);
    ~Accountant();
    Accountant(const Accountant&) = delete;
    Accountant& operator=(const Accountant&) = delete;

    void Look();          // each frame
    void CheckPresents(); // that stars and new hospitals bring

private:
    using Parameters = Analytics::Parameters;

    void Note(const std::string& event, const Parameters& parameters);
    void NotePresent(const std::string& reason, int amount);
    void NoteWin(const std::string& reason, int coins);
    void NoteMoney(const std::string& event, int change, bool isSet);
    void ComparePurse();
    void CheckKeys();
    void CheckLevel();
    void CheckWin();
    void Compare(const std::string& what, int given, int held, bool taken);

    Witness& witness;
    Books& books;
    int winsPaid = 0, boxesPaid = 0; // in this frame
    int pay = 0;                     // coins of the last win
    std::string shown;               // of them
    int steady = 0;                  // frames since that has changed
};
