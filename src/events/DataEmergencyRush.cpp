#include "events/DataEmergencyRush.h"

ModelEventEmergencyRush DataEmergencyRush::GetEventEmergencyData(int id)
{
    const ModelEventEmergencyRush* const record = records.Get(StorageKeyPrefix()).Find(id);
    return record ? *record : ModelEventEmergencyRush{.ID = id};
}

void DataEmergencyRush::SaveEventEmergencyRushState(const ModelEventEmergencyRush& record)
{
    records.Put(StorageKeyPrefix(), record.ID, record, ToText(record));
}

void DataEmergencyRush::LoadAllDatas(std::string_view ints, std::string_view floats, std::string_view texts)
{
    DataManagerBase::LoadAllDatas(ints, floats, texts);
    records.Drop();
}
