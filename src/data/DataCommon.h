#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"

// Settings, profile, daily marks and other counts of the features.
class DataCommon final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::Common; }
};
