#pragma once

#include "core/OrderedMap.h"
#include "data/DataKey.h"

#include <optional>
#include <string>
#include <string_view>

// Reads a save that comes from the server, and checks it whole before anything is done with it.
class SaveImport
{
public:
    // The records of list modules, which the export carries beside the modules themselves.
    static constexpr std::string_view kLists[] = {
        DataKey::DataCategory::Achievement,    DataKey::DataCategory::SeasonPass,
        DataKey::DataCategory::SeasonPassTask, DataKey::DataCategory::EventRacing,
        DataKey::DataCategory::Happiness,      DataKey::DataCategory::EventEmergencyRush};

    // The preferences to be written, by key; none for a player without a save. Nothing, and logged, when the save
    // cannot be read.
    static std::optional<OrderedMap<std::string, std::string>> Read(std::string_view save);
};
