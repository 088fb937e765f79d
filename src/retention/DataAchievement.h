#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"
#include "foundation/NotBuilt.h"

// The player's progress in the achievements and the patient album.
class DataAchievement final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::Achievement; }
    void PlayForXHour(int) { NotBuilt("achievements"); }
};
