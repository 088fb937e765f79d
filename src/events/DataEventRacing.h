#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"

// The current race and the player's part in each.
class DataEventRacing final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::EventRacing; }
};
