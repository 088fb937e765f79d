#pragma once

#include "ui/Label.h"

// The player's lives. Their times are by the device's own clock, in UTC: summer time and flights don't move that.
class HeartController
{
public:
    static constexpr const char* KeyTimeHeart = "KeyTimeHeart";
    static constexpr const char* KeyTimeInfinity = "KeyTimeInfinity";
    static constexpr const char* KeyTimeInfinityBackup = "KeyTimeInfinityBackup";

    static int GetMaxHeart();
    static int GetRestoreTime(); // seconds until one comes back
    static int GetCurrentHeart();
    static bool CheckMaxHeart();
    static bool MayPlay(); // there is one, or they are unlimited

    static void AddHeart(int numHeart, bool raiseEvents); // up to the most there can be
    static void MinusHeart(bool raiseEvents);             // one, unless they are unlimited
    static void SetNumHeart(int numHeart);

    // The next life is on its way since then; empty when none is.
    static std::string GetTimeHeart();
    static bool CheckHasTimeHeart();
    static void SetTimeHeart(); // from now on, unless one is on its way already
    static void DeleteKeyCountTime();
    // Gives the lives that have come back meanwhile. Whoever shows them calls it once a second.
    static void RestoreHearts();

    // Unlimited lives: from now on, or from the end of those that still run.
    static void AddTimeSecondsInfinity(int secondsTime, bool raiseEvents);
    static void SetTimeInfinity(int numSecond); // from now on in any case
    static bool CheckHasTimeInfinity();
    static int GetTotalTimeRemainInfinity(); // seconds
    static void DeleteKeyCountInfinity();

    // Seconds that were won and wait for the top bar to start them.
    static int TimeSecondsInfinityBackup();
    static void TimeSecondsInfinityBackup(int seconds);
    static void StartInfinityBackup();

    static void OnCountTimeHeart(Ref<Label> txtTime, int timeSeconds);
};
