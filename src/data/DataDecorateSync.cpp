/*
 * Keeps one saved record per item; for an item without one, the caller gets a default record
 * carrying its id.
 */
#include "data/DataDecorateSync.h"

ModelDecorateData DataDecorateSync::GetDecorateData(int itemId)
{
    const ModelDecorateData* record = records.Get(GetPrefix()).Find(itemId);
    return record ? *record : ModelDecorateData{.id = itemId};
}

void DataDecorateSync::SetData(const ModelDecorateData& record)
{
    records.Put(GetPrefix(), record.id, record, ToText(std::vector{record.id, record.Unlock, record.ShowOption}));
}
