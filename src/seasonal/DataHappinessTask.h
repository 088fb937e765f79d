#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"
#include "foundation/NotBuilt.h"

// The Happiness board and its three tasks.
class DataHappinessTask final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::Happiness; }

    void AddTaskScore(int, int, int) { NotBuilt("the Happiness board"); } // slot, task, points
};
