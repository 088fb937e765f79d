#include "data/DataSyncUtils.h"

#include "data/DataManager.h"
#include "data/DeviceKeys.h"
#include "data/SaveImport.h"
#include "foundation/Hospitals.h"
#include "foundation/SavedValue.h"
#include "storage/Records.h"

#include <algorithm>

namespace
{
// Categories that no upload is due for.
constexpr std::string_view kUnwatched[] = {"daily_task_s", "daily_task_i", "daily_task_data", "daily_task_f",
                                           "app_request_data"};

// What is the player's though no save carries it, or those of older versions don't.
constexpr std::string_view kUnsaved[] = {"EventEmergencyRush", "WelcomeBack_i",      "WelcomeBack_f",
                                         "WelcomeBack_s",      "FirstTimeClaimGift", "RankMinigameRun",
                                         "ResetTimePiggy",     "FormerGuest",        "MapChainTurn"};

bool BelongsHere(std::string_view key)
{
    return DeviceKeys::Contains(key) || std::ranges::find(kUnsaved, key) != std::end(kUnsaved);
}

using Categories = OrderedMap<std::string, std::string>;

void AddPlace(Categories& categories, DataManagerBase& place, const DataManagerBase& decoration)
{
    categories[place.GetIntStorageKey()] = place.IntValuesToJson();
    categories[place.GetFloatStorageKey()] = place.FloatValuesToJson();
    categories[place.GetStringStorageKey()] = place.StringValuesToJson();
    categories[decoration.GetPrefix()] = Preferences::GetString(decoration.GetPrefix());
}

Categories Export()
{
    Categories categories;
    for (DataManagerBase* const module : DataManager::GetDataModel().listDatas)
    {
        categories[module->GetIntStorageKey()] = module->IntValuesToJson();
        categories[module->GetStringStorageKey()] = module->StringValuesToJson();
        categories[module->GetFloatStorageKey()] = module->FloatValuesToJson();
    }
    DataWorldmap& worldmap = DataManager::GetDataWorldmap(1);
    AddPlace(categories, worldmap, worldmap.dataDecorate);
    for (int id = 1; id <= Hospitals::kLast; ++id)
    {
        DataHospital& hospital = DataManager::GetDataHospital(id);
        AddPlace(categories, hospital, hospital.dataDecorate);
    }
    for (const std::string_view list : SaveImport::kLists)
        categories[std::string(list)] = Preferences::GetString(list);
    return categories;
}
}

bool DataSyncUtils::IsIgnoredKey(std::string_view cateId, std::string_view key)
{
    return DeviceKeys::Contains(cateId) || DeviceKeys::Contains(key) ||
           std::ranges::find(kUnwatched, cateId) != std::end(kUnwatched);
}

void DataSyncUtils::AddChangedKey(std::string_view cateId, std::string_view key, std::string json)
{
    if (IsIgnoredKey(cateId, key))
        return;
    Change& change = dictDataSync[std::string(cateId)];
    change.ch[std::string(key)] = std::move(json);
    std::erase(change.del, key);
}

void DataSyncUtils::AddDeletedKey(std::string_view cateId, std::string_view key)
{
    if (IsIgnoredKey(cateId, key))
        return;
    Change& change = dictDataSync[std::string(cateId)];
    if (std::ranges::find(change.del, key) == change.del.end())
        change.del.emplace_back(key);
    change.ch.Remove(std::string(key));
}

std::string DataSyncUtils::ToJson()
{
    OrderedMap<std::string, Categories> save;
    for (auto& [category, text] : Export())
        save[category]["ch"] = std::move(text);
    return ToText(save);
}

bool DataSyncUtils::SaveData(std::string_view jsonData, bool isSamePlayer)
{
    const auto save = SaveImport::Read(jsonData);
    if (!save || save->Empty())
        return save.has_value();
    Preferences::DeleteAll(isSamePlayer ? BelongsHere : DeviceKeys::Contains);
    for (const auto& [category, text] : *save)
        Preferences::SetString(category, text);
    ReloadGameDatas();
    return true;
}

void DataSyncUtils::DeleteAllKeyWithIgnore()
{
    Preferences::DeleteAll(DeviceKeys::Contains);
}

void DataSyncUtils::ReloadGameDatas()
{
    DataManager::GetDataModel().LoadAllDatas();
}
