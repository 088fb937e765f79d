#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"
#include "foundation/NotBuilt.h"
#include "seasonal/HappinessTask.h"

// The Happiness board and its three tasks.
class DataHappinessTask final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::Happiness; }

    void AddTaskScore(HappinessTask, int) { NotBuilt("the Happiness board"); } // points
};
