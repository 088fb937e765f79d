#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"

// The current Fashion Week and the player's part in it.
class DataFashionWeek final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::FashionWeek; }
};
