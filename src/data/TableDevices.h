#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"

// The level of each device that the player was last shown.
class TableDevices final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::Devices; }

    static std::string ShownKey(const std::string& device); // in the present hospital
};
