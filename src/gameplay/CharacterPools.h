#pragma once

#include <vector>

// Who comes in a level: those whom the player doesn't know yet come first. Built before the level, used up in it.
struct CharacterPools
{
    static constexpr int kCharacters = 45;

    static inline std::vector<int> lstTotalPatient, lstUnlockedPatient, lstNewPatient;
    static inline std::vector<int> lstCurrentPatient, lstPatientSOS;
    static inline std::vector<int> lstPatientEnabledEffect; // those who were marked as new
    static inline int newPatientCount = 0;                  // new ones that this level may still bring

    static void SetDataNewPatient();
    static int Draw(std::vector<int>& pool); // takes one out; an empty pool gets everybody known

private:
    static void DrawNewPatients();
};
