#include "seasonal/SeasonPassManager.h"

#include "data/DataManager.h"

int SeasonPassManager::ID()
{
    return DataManager::GetDataModel().iap.GetInt(DataKey::DataSeasonPassKey::ID);
}

int SeasonPassManager::IDSeasonPass()
{
    return DataManager::GetDataModel().iap.GetInt(DataKey::DataSeasonPassKey::IDSeasonPass);
}
