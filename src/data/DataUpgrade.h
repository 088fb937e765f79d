#pragma once

#include "data/DataManagerBase.h"
#include "data/SavedRecords.h"

// One upgrade of a hospital.
struct ModelUpgradeData
{
    int id = 0;
    int lvl = 0;
    int eff = 0, effgp = 0;
};
FIELDS(ModelUpgradeData, id, lvl, eff, effgp)

// The upgrades of one hospital. Nothing is kept here so far: ranks and effects are values of the hospital itself.
class DataUpgrade final : public DataManagerBase
{
public:
    ModelUpgradeData GetUpgradeData(int itemId); // one without a record is at level 1
    void SetData(const ModelUpgradeData& record);
    void DeleteAll() override;

private:
    SavedRecords<ModelUpgradeData> records;
};
