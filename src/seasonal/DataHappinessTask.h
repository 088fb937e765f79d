#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"

// The Happiness board and its three tasks.
class DataHappinessTask final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::Happiness; }
};
