#include "events/DataEventRacing.h"

ModelEventRacingData DataEventRacing::GetEventRacingData(int id)
{
    const ModelEventRacingData* const record = records.Get(StorageKeyPrefix()).Find(id);
    return record ? *record : ModelEventRacingData{.ID = id};
}

void DataEventRacing::SaveEventRacingState(const ModelEventRacingData& record)
{
    records.Put(StorageKeyPrefix(), record.ID, record, ToText(record));
}

void DataEventRacing::LoadAllDatas(std::string_view ints, std::string_view floats, std::string_view texts)
{
    DataManagerBase::LoadAllDatas(ints, floats, texts);
    records.Drop();
}
