#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"

// The current Emergency Rush and the player's part in each.
class DataEmergencyRush final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::EventEmergencyRush; }
};
