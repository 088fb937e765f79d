#pragma once

// What starts a tutorial; the tables name it by number. Those of a level and of the map are told apart by their table.
enum class TutorialOccasion
{
    // In a level
    Begin = 1, // also on the map
    TooFewPatients = 20,
    TimeIsUp = 21,
    PatientLeft = 22,
    TrashUsed = 23,

    // On the map
    Upgrades = 2,
    Visit = 3,
    FirstUpgrade = 4,
    LevelRewards = 5,
    SeasonIntro = 6,
    SeasonPass = 7,
    Booster1 = 8,
    Booster2 = 9,
    Booster3 = 10,
    Booster4 = 11,
    Runner = 10,
    LevelStart = 15,
    Draw = 20,
    Outfits = 21,
    Decorate = 41,
    Stars = 51,
    Teams = 55,
    BuyBooster = 56,
    HospitalDecorated = 61,
    Hospitals = 161
};
