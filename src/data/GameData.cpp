#include "data/GameData.h"

#include "data/DataManager.h"
#include "data/StoredJson.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/UpgradeData.h"

#include <cmath>

namespace
{
float Read(const char* key, int id, float otherwise)
{
    return GameData::GetRankUpgrade(key + std::to_string(id), otherwise);
}

void Write(const char* key, int id, float value)
{
    DataManager::GetDataHospital(GameSetting::IDHospital()).SetFloat(key + std::to_string(id), value);
}

std::string DoctorKey(int id)
{
    return DataKey::HospitalKey::Doctor + std::to_string(id);
}

// One of the nurse's two upgrades, with the value that counts at its present rank. Never beyond the table's last one.
struct NurseUpgrade
{
    explicit NurseUpgrade(int id) : values(GameConfigManager::Instance->upgradeData.Nurse.at(id - 1).Property1)
    {
        const std::string key =
            DataKey::DataUpgradeKey::RankNurseItem + std::to_string(GameSetting::IDHospital()) + std::to_string(id);
        rank = std::clamp(static_cast<int>(GameData::GetRankUpgrade(key, 1)), 1, static_cast<int>(values.size()));
    }
    int Value() const { return values.at(rank - 1); }

    const std::vector<int>& values;
    int rank;
};
}

int GameData::OnGetLevel()
{
    return DataManager::GetDataWorldmap(GameSetting::IDWorldMap).Level();
}

float GameData::GetRankUpgrade(const std::string& key, float Default)
{
    return GetRankUpgrade(key, Default, GameSetting::IDHospital());
}

float GameData::GetRankUpgrade(const std::string& key, float Default, int idHos)
{
    constexpr float kMost = 100'000; // of whatever it is; a save from elsewhere may hold anything
    return std::clamp(DataManager::GetDataHospital(idHos).GetFloat(key, Default), 0.f, kMost);
}

void GameData::SetRankUpgrade(const std::string& key, float SetRank)
{
    const DataWorldmap& map = DataManager::GetDataWorldmap(GameSetting::IDWorldMap);
    map.CountUpgrade(map.CountUpgrade() + 1);
    DataManager::GetDataHospital(GameSetting::IDHospital()).SetFloat(key, SetRank);
}

int GameData::GetNumTray()
{
    return NurseUpgrade(1).Value();
}

float GameData::GetSpeedNurse()
{
    const NurseUpgrade upgrade(2);
    const float base = static_cast<float>(upgrade.Value()) / 100 + 1;
    return static_cast<float>(upgrade.values.front()) * static_cast<float>(std::pow(double{base}, upgrade.rank - 1));
}

float GameData::GetMoreAdsNurseSpeed()
{
    if (GameSetting::MoreAdsNurseSpeed == 0)
        return 0;
    return GameSetting::MoreAdsNurseSpeed / 100 * GetSpeedNurse();
}

float GameData::GetSpeedHealing(int IDDoctor, float DefaultSpeedHealing)
{
    return Read(DataKey::HospitalKey::SpeedDoctorHealing, IDDoctor, DefaultSpeedHealing);
}

void GameData::SetSpeedHealing(int IDDoctor, float SetSpeedHealing)
{
    Write(DataKey::HospitalKey::SpeedDoctorHealing, IDDoctor, SetSpeedHealing);
}

float GameData::GetSlot(int IDDevice, float DefaultSlot)
{
    return Read("DeviceSlot", IDDevice, DefaultSlot);
}

void GameData::SetSlot(int IDDevice, float SetSlot)
{
    Write("DeviceSlot", IDDevice, SetSlot);
}

float GameData::GetSpeed(int IDDevice, float DefaultSpeed)
{
    return Read("DeviceSpeed", IDDevice, DefaultSpeed);
}

void GameData::SetSpeed(int IDDevice, float SetSpeed)
{
    Write("DeviceSpeed", IDDevice, SetSpeed);
}

float GameData::GetRevenue(int IDRevenue, float DefaultRevenue)
{
    return Read("RevenueRevenue", IDRevenue, DefaultRevenue);
}

void GameData::SetRevenue(int IDRevenue, float SetRevenue)
{
    Write("RevenueRevenue", IDRevenue, SetRevenue);
}

float GameData::GetPatience(int IDPatience, float DefaultPatience)
{
    return Read("PatiencePatience", IDPatience, DefaultPatience);
}

void GameData::SetPatience(int IDPatience, float SetPatience)
{
    Write("PatiencePatience", IDPatience, SetPatience);
}

float GameData::GetDeviceAuto(int IDDeviceAuto, int DefaultDeviceAuto)
{
    return Read("DeviceAutoDeviceAuto", IDDeviceAuto, static_cast<float>(DefaultDeviceAuto));
}

void GameData::SetDeviceAuto(int IDDeviceAuto, int SetDeviceAuto)
{
    Write("DeviceAutoDeviceAuto", IDDeviceAuto, static_cast<float>(SetDeviceAuto));
}

bool GameData::HasBedMaker()
{
    constexpr int kBedMaker = 1;
    return GetDeviceAuto(kBedMaker, 0) == 1;
}

DoctorItem GameData::GetDataDoctor(int IDDoctor)
{
    DataHospital& hospital = DataManager::GetDataHospital(GameSetting::IDHospital());
    const std::string key = DoctorKey(IDDoctor);
    const std::string text = hospital.GetString(key);
    if (text.empty())
        hospital.SetString(key, R"({"numDoctor":0,"IdGender":null})");
    auto item = StoredJson::Load<DoctorItem>(key, text);
    item.numDoctor = std::clamp(item.numDoctor, 0, 2);
    item.IdGender.resize(static_cast<std::size_t>(item.numDoctor));
    for (int& gender : item.IdGender)
        gender = std::clamp(gender, 0, 1);
    return item;
}

void GameData::SetDataDoctor(int IDDoctor, int GenderDoctor)
{
    DoctorItem item = GetDataDoctor(IDDoctor);
    ++item.numDoctor;
    item.IdGender.push_back(GenderDoctor);
    DataManager::GetDataHospital(GameSetting::IDHospital()).SetString(DoctorKey(IDDoctor), ToText(item));
}
