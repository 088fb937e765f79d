#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"
#include "foundation/NotBuilt.h"

// How far the player is in one season.
struct ModelSSPData
{
    int Level = 0, Score = 0, ShowIntro = 0;
};

// The player's progress in every season.
class DataSeasonPass final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::SeasonPass; }
    ModelSSPData GetSSPData(int) { return {}; }
    void AddScore(int, int, bool) { NotBuilt("the season pass"); }
    void AddLevel(int, int, bool) { NotBuilt("the season pass"); }
};
