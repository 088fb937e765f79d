#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"

// The endless levels of each hospital and the free plays used.
class TableEndLess final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::EndLess; }
};
