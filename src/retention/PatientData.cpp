#include "retention/PatientData.h"

#include "data/DataManager.h"
#include "data/StoredJson.h"
#include "retention/DataAchievement.h"
#include "retention/RetentionKeys.h"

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
    return text.empty() ? std::vector<int>() : StoredJson::Load<std::vector<int>>(kKey, text);
}

void PatientData::SetListUnlockedPatient(const std::vector<int>& ids)
{
    Module().SetString(DataKey::DataAchievementKey::ListUnlockedPatient, ToText(ids));
}

int PatientData::newPatientCount()
{
    return Module().GetInt(DataKey::DataAchievementKey::NewPatientCount);
}

void PatientData::newPatientCount(int count)
{
    Module().SetInt(DataKey::DataAchievementKey::NewPatientCount, count);
}
