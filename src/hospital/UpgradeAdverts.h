#pragma once

// The help for one level that the player gets for an advert: a faster nurse, faster doctors, patience or coins.
// It is booked when the advert ends, and holds until the level has paid.
class UpgradeAdverts
{
public:
    static constexpr int kCount = 4; // numbered from 1

    static void Load();  // the table, and what was chosen before
    static int Chosen(); // for the coming level; 0 is none
    static bool IsOffered(int id);
    static float Amount(int id);      // percent, percent, seconds, coins
    static const char* Place(int id); // the name of its advert

    static void Choose(int id); // the advert was watched
    static void Clear();
};
