#pragma once

// What scores on the Happiness board: the slot of the task in hundreds, and its number in that slot's table.
enum class HappinessTask
{
    DecorationPlaced = 201,
    DailyAdvertWatched = 202,
    GreatDealsOpened = 203,
    NoAdsOpened = 204,
    StoreOpened = 205,
    LevelStarted = 206,
    HospitalsOpened = 207,
    DecorationUnlocked = 208,

    EndlessLevelStarted = 301,
    SeasonPointsWon = 302,
    Upgraded = 303,
    BoosterUsed = 304,
    AchievementClaimed = 305,
    AdvertWatched = 306,
    PatientHealed = 307,
    MysteriousGiftOpened = 308,
    LevelWon = 309
};

constexpr int SlotOf(HappinessTask task)
{
    return static_cast<int>(task) / 100;
}

constexpr int IdOf(HappinessTask task)
{
    return static_cast<int>(task) % 100;
}
