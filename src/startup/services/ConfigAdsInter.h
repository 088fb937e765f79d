/*
 * Holds the numbers that pace adverts, shared by the whole program, next to two checks that answer
 * no whatever the numbers are.
 */
#pragma once

// How often adverts show themselves after levels.
class ConfigAdsInter final
{
public:
    static bool CheckShowAdsInterGamepause(int) { return false; }
    static bool CheckShowAdsInterGameEndLess() { return false; }

    // Being inline, these are one copy for all files that include this header, so a value set in
    // one is seen in the others.
    static inline int TimeDelayAdsInter = 0; // seconds between two
    // 0: never at this place
    static inline int StateAdsGamewin = 0, StateAdsGamelose = 0, StateAdsGamepause = 0;
    static inline int LevelUnlockAdsGamewin = 0, LevelUnlockAdsGamelose = 0, LevelUnlockAdsGamepause = 0;
    static inline int FrequencyT1_Gamewin = 0, FrequencyT1_Gamelose = 0, FrequencyT1_Gamepause = 0;
    static inline int Trequency_Gamewin = 0, Trequency_Gamelose = 0, Trequency_Gamepause = 0;
    static inline int StateAdsEndLessMode = 0, LevelfrequencyEndLessMode = 0;
};
