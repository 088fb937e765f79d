#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"
#include "foundation/NotBuilt.h"

// The player's progress in every season.
class DataSeasonPass final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::SeasonPass; }
    void AddScore(int, int, bool) { NotBuilt("the season pass"); }
    void AddLevel(int, int, bool) { NotBuilt("the season pass"); }
};
