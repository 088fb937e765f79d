#pragma once

#include "foundation/TableFiles.h"

// How a patient looks.
struct IDPatientData
{
    int ID = 0;
    int idPatient = 0; // index of the figure
    std::string skinName;
};
FIELDS(IDPatientData, ID, idPatient, skinName)

// Everybody who may come.
struct TableIDPatient
{
    static constexpr const char* TABLE_NAME = "Patient_ID";

    std::vector<IDPatientData> datas; // in the order of the file

    static TableIDPatient LoadLocalCfg();
};
