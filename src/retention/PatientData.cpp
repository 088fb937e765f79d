/*
 * Keeps the met patients as one JSON text in the achievement data, next to a count of new ones.
 * Reading drops ids that the patient table lacks, and writing replaces the whole list, so a change
 * means to read, edit and store it again, as MeetAll does.
 */
#include "retention/PatientData.h"

#include "data/DataAchievement.h"
#include "data/DataManager.h"
#include "data/StoredJson.h"
#include "retention/RetentionKeys.h"
#include "retention/TableIDPatient.h"

namespace
{
DataAchievement& Module()
{
    return DataManager::GetDataModel().achievement;
}
}

std::vector<int> PatientData::GetListUnlockedPatient()
{
    constexpr auto kKey = DataKey::DataAchievementKey::ListUnlockedPatient;
    const std::string text = Module().GetString(kKey);
    if (text.empty())
        return {};
    auto ids = StoredJson::Load<std::vector<int>>(kKey, text);
    std::erase_if(ids, [](int id) { return !GetPatientData(id); }); // older saves may hold others, who can't come
    return ids;
}

void PatientData::SetListUnlockedPatient(const std::vector<int>& ids)
{
    Module().SetString(DataKey::DataAchievementKey::ListUnlockedPatient, ToText(ids));
}

void PatientData::MeetAll()
{
    auto met = GetListUnlockedPatient();
    // Appends only ids not yet in the list, so earlier entries keep their places: {3, 1} with a
    // table of 1, 2 and 3 becomes {3, 1, 2}.
    for (const IDPatientData& patient : GameConfigManager::Instance->tableIDPatient.datas)
        if (std::ranges::count(met, patient.ID) == 0)
            met.push_back(patient.ID);
    SetListUnlockedPatient(met);
}

int PatientData::newPatientCount()
{
    return Module().GetInt(DataKey::DataAchievementKey::NewPatientCount);
}

void PatientData::newPatientCount(int count)
{
    Module().SetInt(DataKey::DataAchievementKey::NewPatientCount, count);
}
