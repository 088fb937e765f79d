#pragma once

#include <string>

// The player's lives. Their times are by the device's own clock.
class HeartController
{
public:
    static int GetMaxHeart();
    static int GetRestoreTime(); // seconds until one comes back
    static int GetCurrentHeart();
    static bool CheckMaxHeart();
    static std::string GetTimeHeart();                    // since when the next one is on its way; empty when none is
    static void AddHeart(int numHeart, bool raiseEvents); // up to the most there can be

    // Unlimited lives: from now on, or from the end of those that still run.
    static void AddTimeSecondsInfinity(int secondsTime, bool raiseEvents);
    // Seconds that were won and wait for the top bar to start them.
    static int TimeSecondsInfinityBackup();
    static void TimeSecondsInfinityBackup(int seconds);
};
