#pragma once

#include "text/DateTime.h"

// How often adverts show themselves after levels. The tables set the numbers; see SharedTables.
class ConfigAdsInter final
{
public:
    static bool CheckShowAdsInterGamewin(int level);
    static bool CheckShowAdsInterGamelose(int level);
    static bool CheckShowAdsInterGamepause(int level);
    static bool CheckShowAdsInterGameEndLess();

    static bool CheckTimeAdsGame(); // whether it is too early for the next one
    static void SetTimeShowAds();

    static inline DateTime dtBeginShowAds;   // when the last one was shown
    static inline int TimeDelayAdsInter = 0; // seconds between two
    // 0: never at this place
    static inline int StateAdsGamewin = 0, StateAdsGamelose = 0, StateAdsGamepause = 0;
    static inline int LevelUnlockAdsGamewin = 0, LevelUnlockAdsGamelose = 0, LevelUnlockAdsGamepause = 0;
    static inline int FrequencyT1_Gamewin = 0, FrequencyT1_Gamelose = 0, FrequencyT1_Gamepause = 0;
    static inline int Trequency_Gamewin = 0, Trequency_Gamelose = 0, Trequency_Gamepause = 0;
    static inline int StateAdsEndLessMode = 0, LevelfrequencyEndLessMode = 0;
};
