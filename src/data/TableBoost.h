#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"

// Nothing is kept here so far, but every save has the category.
class TableBoost final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::Unlock_Feature; }
};
