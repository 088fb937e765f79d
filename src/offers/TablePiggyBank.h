#pragma once

#include "foundation/TableFiles.h"

// The savings box that fills with every win.
struct PiggyBankData
{
    int ID = 0;
    int Free = 0;             // gems in a bank that was never written
    int Rank1 = 0, Rank2 = 0; // from Rank1 it can be bought, at Rank2 it is full
    float Price = 0;
    int GemLevel1 = 0, GemLevel2 = 0; // gems of a won level, below and from Rank1
    int Time1 = 0, Time2 = 0;         // seconds that it is offered from each of the two on
    std::string Bundle;
    float Regular = 1, Hard = 1, SuperHard = 1; // factor by difficulty
};
FIELDS(PiggyBankData, ID, Free, Rank1, Rank2, Price, GemLevel1, GemLevel2, Time1, Time2, Bundle, Regular, Hard,
       SuperHard)

struct TablePiggyBank
{
    static constexpr const char* TABLE_NAME = "PiggyBank";

    PiggyBankData data;

    // Every type of buyer gets the same bank.
    static TablePiggyBank LoadLocalCfg(std::string_view userType);
};
