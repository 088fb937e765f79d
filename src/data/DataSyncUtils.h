#pragma once

#include "core/OrderedMap.h"
#include "data/StorageData.h"

#include <string>
#include <string_view>
#include <vector>

// Knows what has changed since the last upload, and turns the whole save into a text and back.
class DataSyncUtils
{
public:
    // What changed in one category: new values by key, as JSON, and the keys that are gone.
    struct Change
    {
        OrderedMap<std::string, std::string> ch;
        std::vector<std::string> del;
    };
    static inline OrderedMap<std::string, Change> dictDataSync;

    // Whether this belongs to the device or the login rather than to the player's progress.
    static bool IsIgnoredKey(std::string_view cateId, std::string_view key);
    static void AddChangedKey(std::string_view cateId, std::string_view key, std::string json);
    static void AddDeletedKey(std::string_view cateId, std::string_view key);
    static bool IsNeedSync() { return !dictDataSync.Empty(); }
    static void ClearSyncDatas() { dictDataSync.Clear(); }

    // The whole save: {"currency_i":{"ch":"{…}"}, …}
    static std::string ToJson();

    // Puts a save of the server, {"currency_i":"{…}", …}, in place of this one. One that cannot be read changes
    // nothing; it is logged and answered with false. What no save carries stays if it is the same player's.
    static bool SaveData(std::string_view jsonData, bool isSamePlayer = false);

    // Deletes every preference except those that belong to the device.
    static void DeleteAllKeyWithIgnore();
    static void ReloadGameDatas();

    static StorageData GetLocalStorageData() { return StorageData::Local(); }
    static StorageData GetServerStorageData(std::string_view allDatas, std::string_view dataResponse)
    {
        return StorageData::OfServer(allDatas, dataResponse);
    }
};
