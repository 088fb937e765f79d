#pragma once

// What the chosen level of the scene "MiniGame" pays.
struct MiniGamePay
{
    int coins = 100, gems = 1; // where the table doesn't say it

    static MiniGamePay OfLevel();
    void Give(const char* reason) const;
};
