/*
 * Keeps upgrade values as floats in the data of the current hospital, under a key made of a fixed
 * prefix and an id. Getters such as GetSlot go through Read and GetRankUpgrade to GetFloat, which
 * is handed the caller's default; setters such as SetSlot go through Write to SetFloat. A getter
 * and its setter must use the same prefix, or the stored value is not found again.
 */
#include "hospital/GameData.h"

#include "data/DataManager.h"
#include "foundation/GameSetting.h"

namespace
{
// The id follows the prefix without a separator: "DeviceSlot" and 3 give "DeviceSlot3". A prefix
// ending in a digit could make two different pairs share a key.
float Read(const char* key, int id, float otherwise)
{
    return GameData::GetRankUpgrade(key + std::to_string(id), otherwise);
}

void Write(const char* key, int id, float value)
{
    DataManager::GetDataHospital(GameSetting::IDHospital()).SetFloat(key + std::to_string(id), value);
}
}

int GameData::OnGetLevel()
{
    return DataManager::GetDataWorldmap(GameSetting::IDWorldMap).Level();
}

// Uses the hospital that is current at the time of the call, so the same key can give another
// value after a change of hospital.
float GameData::GetRankUpgrade(const std::string& key, float Default)
{
    return GetRankUpgrade(key, Default, GameSetting::IDHospital());
}

float GameData::GetRankUpgrade(const std::string& key, float Default, int idHos)
{
    return DataManager::GetDataHospital(idHos).GetFloat(key, Default);
}

void GameData::SetRankUpgrade(const std::string&, float) {}

int GameData::GetNumTray()
{
    return 1;
}

float GameData::GetSpeedNurse()
{
    return 5;
}

float GameData::GetMoreAdsNurseSpeed()
{
    return 0;
}

float GameData::GetSpeedHealing(int IDDoctor, float DefaultSpeedHealing)
{
    return Read("_SpeedDoctorHealing", IDDoctor, DefaultSpeedHealing);
}

void GameData::SetSpeedHealing(int IDDoctor, float SetSpeedHealing)
{
    Write("_SpeedDoctorHealing", IDDoctor, SetSpeedHealing);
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

// The default is a whole number but the result is a float, as the value is stored.
float GameData::GetDeviceAuto(int IDDeviceAuto, int DefaultDeviceAuto)
{
    return Read("DeviceAutoDeviceAuto", IDDeviceAuto, static_cast<float>(DefaultDeviceAuto));
}

void GameData::SetDeviceAuto(int IDDeviceAuto, int SetDeviceAuto)
{
    Write("DeviceAutoDeviceAuto", IDDeviceAuto, static_cast<float>(SetDeviceAuto));
}
