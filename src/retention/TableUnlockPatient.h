#pragma once

#include "foundation/TableFiles.h"

// How many new faces a level may bring.
struct UnlockPatientData
{
    int ID = 0, Map = 0, Hosp = 0, Level = 0, Num_patient_unlock = 0;
};
FIELDS(UnlockPatientData, ID, Map, Hosp, Level, Num_patient_unlock)

// The levels that bring new patients.
struct TableUnlockPatient
{
    static constexpr const char* TABLE_NAME = "Patient_Unlock";

    std::vector<UnlockPatientData> datas; // in the order of the file

    static TableUnlockPatient LoadLocalCfg();
};
