#include "data/StorageData.h"

#include "core/Log.h"
#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "data/RenamedKeys.h"
#include "storage/Records.h"

#include <algorithm>
#include <nlohmann/json.hpp>
#include <unistd.h>

namespace
{
// The whole numbers of one module in a save.
class SavedInts
{
public:
    SavedInts(const Json& save, const std::string& module)
    {
        const auto found = save.find(module + "_i");
        if (found == save.end() || *found == "")
            return;
        FromJson(found->is_string() ? ParseJson(found->get_ref<const std::string&>()) : *found, values);
        RenamedKeys::CarryOver(module, values);
    }
    int Get(std::string_view key, int otherwise) const
    {
        const int* const value = values.Find(key);
        return value ? *value : otherwise;
    }

private:
    DataManagerBase::Ints values;
};

void ReadSave(StorageData& summary, const Json& save)
{
    using namespace DataKey;
    const SavedInts currency(save, DataCategory::Currency);
    summary.playerGem = currency.Get(CurrencyKey::PlayerGem, 0);
    summary.won = currency.Get(CurrencyKey::TotalPoint, 0);

    const SavedInts worldmap(save, std::string(DataCategory::WorldMap) + "1");
    summary.levelId = std::max(worldmap.Get(WorldmapKey::Level, 1), 1);
    summary.coins = worldmap.Get(WorldmapKey::Coin, 0);
    summary.countUpgrade = worldmap.Get(WorldmapKey::CountUpgrade, 0);
    summary.cards = worldmap.Get(WorldmapKey::WorldmapCard, 1);
    summary.NewestHos = worldmap.Get(WorldmapKey::HospitalUnlocked, 1);
}

void ReadAnswer(StorageData& summary, const Json& answer)
{
    if (const auto info = answer.find("other_info"); info != answer.end())
        summary.deviceName = ParseJson(info->get<std::string>()).value("device_name", "");
    if (const auto time = answer.find("last_time_sync"); time != answer.end())
        summary.lastTimeSync = time->is_string() ? time->get<std::string>() : JsonText(*time);
}
}

std::string StorageData::DeviceName()
{
    std::array<char, 256> name{};
    return gethostname(name.data(), name.size() - 1) == 0 ? name.data() : "";
}

std::vector<int> StorageData::Progress() const
{
    return {mapId, levelId, countUpgrade, won, playerGem, coins, cards};
}

StorageData StorageData::Local()
{
    const int map = std::max(DataManager::GetNewestMap(), 1);
    DataWorldmap& worldmap = DataManager::GetDataWorldmap(map);
    return {.deviceName = DeviceName(),
            .lastTimeSync = DataLoginUtils::SyncLastTime(),
            .playerGem = DataManager::m_DataCurrency().CurrentGem(),
            .mapName = {},
            .levelId = std::max(worldmap.Level(), 1),
            .mapId = map,
            .coins = worldmap.CurrentCoin(),
            .countUpgrade = worldmap.CountUpgrade(),
            .won = DataManager::m_DataCurrency().TotalPoint(),
            .cards = worldmap.TotalCard(),
            .NewestHos = worldmap.HospitalUnlocked()};
}

StorageData StorageData::OfServer(std::string_view save, std::string_view answer)
{
    StorageData summary;
    try
    {
        if (const Json json = save.empty() ? Json() : ParseJson(save); !json.empty())
            ReadSave(summary, json);
        if (!answer.empty())
            ReadAnswer(summary, ParseJson(answer));
    }
    catch (const std::exception&) // its text could quote the save, which carries the player's access token
    {
        Log::Warning("the server's save cannot be summed up whole");
    }
    return summary;
}
