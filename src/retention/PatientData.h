#pragma once

#include "foundation/GameConfigManager.h"
#include "retention/TableIDPatient.h"

// The album of the patients whom the player has met.
class PatientData
{
public:
    static std::vector<int> GetListUnlockedPatient(); // who was met last comes first
    static void SetListUnlockedPatient(const std::vector<int>& ids);
    static void MeetAll(); // whoever may come

    static int newPatientCount(); // new ones whom the next levels still bring
    static void newPatientCount(int count);

    static const IDPatientData* GetPatientData(int id) // nullptr when there is nobody of that number
    {
        for (const auto& row : GameConfigManager::Instance->tableIDPatient.datas)
            if (row.ID == id)
                return &row;
        return nullptr;
    }
};
