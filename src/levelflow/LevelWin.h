#pragma once

// What a won level pays.
struct LevelPay
{
    int coins = 0, gems = 0, keys = 0;
    int seasonPoints = 0; // drawn as the level is settled

    static LevelPay OfThisLevel(); // by the kind of run
};

// Settles a won level in one step: pays it, lets the player go on, and tells every feature that waits for it.
class LevelWin
{
public:
    static LevelPay Settle();

    static void Report();              // once the popup shows
    static void ReportEnd(int earned); // once the player leaves

private:
    static void Pay(const LevelPay& pay);
    static void GoOn(const LevelPay& pay);
    static void CountLevel();
    static void CheckUnlockNewAvatar();
    static void CheckCompleteHos();
};
