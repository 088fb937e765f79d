#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"
#include "foundation/NotBuilt.h"
#include "seasonal/SeasonTask.h"

// The daily tasks of the season pass.
class DataSSPTask final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::SeasonPassTask; }
    void AddQuestScore(SeasonTask, int) { NotBuilt("the daily tasks of the season pass"); }
};
