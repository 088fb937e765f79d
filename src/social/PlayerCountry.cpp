/*
 * Reads the country afresh from the common data on each call.
 */
#include "social/PlayerCountry.h"

#include "data/DataManager.h"

std::string PlayerCountry()
{
    return DataManager::GetDataModel().common.GetString(DataKey::CommonKey::Country);
}
