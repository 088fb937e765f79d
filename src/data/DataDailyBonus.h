#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"

// The bonus for coming back every day.
class DataDailyBonus final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::DailyBonus; }
};
