#pragma once

// What a race counts; the server names it by number.
enum class RaceScore
{
    MedicineServed = 1,
    BedMade = 2,
    PatientHealed = 3,
    CoinsWon = 4
};
