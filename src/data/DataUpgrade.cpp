#include "data/DataUpgrade.h"

ModelUpgradeData DataUpgrade::GetUpgradeData(int itemId)
{
    const ModelUpgradeData* record = records.Get(GetPrefix()).Find(itemId);
    return record ? *record : ModelUpgradeData{.id = itemId, .lvl = 1};
}

void DataUpgrade::SetData(const ModelUpgradeData& record)
{
    records.Put(GetPrefix(), record.id, record, ToText(std::vector{record.id, record.lvl, record.eff, record.effgp}));
}

void DataUpgrade::DeleteAll()
{
    Preferences::SetString(GetPrefix(), "");
    records.Drop();
}
