#pragma once

#include "core/Fields.h"

// How often adverts show themselves in one place of the game.
struct AdsInterRemote
{
    int Hosp = 0;
    std::string Place;
    int LevelUnlockT1 = 0, LevelUnlock = 0; // in tier-1 countries, elsewhere
    int ShowEvery = 0;                      // 0: never
    int FrequencyT1 = 0, Trequency = 0;
    int TimeDelay = 0; // seconds between two
};
FIELDS(AdsInterRemote, Hosp, Place, LevelUnlockT1, LevelUnlock, ShowEvery, FrequencyT1, Trequency, TimeDelay)

// The same for the endless levels of a hospital.
struct AdsInterEndLessMode
{
    int Hosp = 0;
    std::string Name;
    int enabled = 0, frequency = 0;
};
FIELDS(AdsInterEndLessMode, Hosp, Name, enabled, frequency)
