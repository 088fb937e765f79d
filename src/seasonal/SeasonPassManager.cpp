#include "seasonal/SeasonPassManager.h"

#include "data/DataIAP.h"
#include "data/DataManager.h"
#include "seasonal/SeasonKeys.h"

int SeasonPassManager::ID()
{
    return DataManager::GetDataModel().iap.GetInt(DataKey::DataSeasonPassKey::ID);
}

int SeasonPassManager::IDSeasonPass()
{
    return DataManager::GetDataModel().iap.GetInt(DataKey::DataSeasonPassKey::IDSeasonPass);
}
