#pragma once

// The daily tasks of the season pass, by their numbers in its table.
enum class SeasonTask
{
    Upgrade = 1,
    TreatPatients = 2,
    MoreTime = 3,
    MorePatience = 4,
    MorePatients = 5,
    SpendGems = 6,
    CollectKeys = 7,
    PlacePatientsEarly = 8,
    WinLevels = 9,
    CleanBeds = 10,
    ServeOrders = 11,
    LoseNobody = 12,
    StopWeather = 13
};
