#pragma once

struct LevelPay;

// Tells the other features that a level was won.
class WinFeeds
{
public:
    static void BeforeNextLevel(); // while the player's level is still the one that was won
    static void Level(const LevelPay& pay);
    static int SeasonPoints(); // gives them; 0 where no season runs
    static void Events();

private:
    static void AddNewPatients();
    static void RenewOffers();
    static void OfferLogin();
    static void Achievements(int coins);
    static void DailyTasks();
};
