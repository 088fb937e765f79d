#pragma once

#include "foundation/NeedWithin.h"
#include "foundation/TableFiles.h"

// How a patient looks.
struct IDPatientData
{
    int ID = 0;
    int idPatient = 0; // index of the figure
    std::string skinName;

    void Complete() const
    {
        constexpr int kFigures = 6;
        NeedWithin("ID", ID, 1, 10'000);
        NeedWithin("idPatient", idPatient, 0, kFigures - 1);
    }
};
FIELDS(IDPatientData, ID, idPatient, skinName)

// Everybody who may come.
struct TableIDPatient
{
    static constexpr const char* TABLE_NAME = "Patient_ID";

    std::vector<IDPatientData> datas; // in the order of the file

    static TableIDPatient LoadLocalCfg();
};
