#pragma once

#include "core/OrderedMap.h"
#include "data/DataSyncUtils.h"
#include "data/StoredJson.h"
#include "storage/Preferences.h"

#include <optional>

// The records of a list module by id: one JSON object in a preference of its own, read at first use.
// The preference is also the category of the change log.
template <class Record>
class SavedRecords
{
public:
    using Records = OrderedMap<int, Record>;

    const Records& Get(const std::string& storageKey) { return Loaded(storageKey); }

    // `logged` is the record as the change log has it.
    void Put(const std::string& storageKey, int id, const Record& record, std::string logged)
    {
        Loaded(storageKey)[id] = record;
        DataSyncUtils::AddChangedKey(storageKey, std::to_string(id), std::move(logged));
        Preferences::SetString(storageKey, ToText(*records));
    }

    void Remove(const std::string& storageKey, int id)
    {
        if (!Loaded(storageKey).Remove(id))
            return;
        DataSyncUtils::AddDeletedKey(storageKey, std::to_string(id));
        Preferences::SetString(storageKey, ToText(*records));
    }

    void Drop() { records.reset(); } // the next use reads the preference again

private:
    Records& Loaded(const std::string& storageKey)
    {
        if (!records)
            records = StoredJson::Load<Records>(storageKey, Preferences::GetString(storageKey));
        return *records;
    }

    std::optional<Records> records;
};
