#pragma once

#include "foundation/GameConfigManager.h"
#include "foundation/NotBuilt.h"

// The album of the patients whom the player has met.
class PatientData
{
public:
    static std::vector<int> GetListUnlockedPatient()
    {
        NotBuilt("the patient album");
        return {};
    }
    static int newPatientCount() { return 0; }

    static const IDPatientData* GetPatientData(int id) // nullptr when there is nobody of that number
    {
        for (const auto& row : GameConfigManager::Instance->tableIDPatient.datas)
            if (row.ID == id)
                return &row;
        return nullptr;
    }
};
