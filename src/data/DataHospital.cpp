#include "data/DataHospital.h"

DataHospital::DataHospital(int id) : Id(id)
{
    DataHospital::SetPrefix(DataKey::DataCategory::Hospital + std::to_string(id));
}

void DataHospital::SetPrefix(std::string value)
{
    dataUpgrade.SetPrefix(std::string(DataKey::DataCategory::Upgrade) + "_" + value);
    dataDecorate.SetPrefix(std::string(DataKey::DataCategory::Decorate) + "_" + value);
    DataManagerBase::SetPrefix(std::move(value));
}

void DataHospital::DeleteAll()
{
    DataManagerBase::DeleteAll();
    dataUpgrade.DeleteAll();
}
