#include "hospital/GameData.h"

#include "data/DataManager.h"
#include "foundation/GameSetting.h"

int GameData::OnGetLevel()
{
    return DataManager::GetDataWorldmap(GameSetting::IDWorldMap).Level();
}

float GameData::GetRankUpgrade(const std::string& key, float Default, int idHos)
{
    return DataManager::GetDataHospital(idHos).GetFloat(key, Default);
}
