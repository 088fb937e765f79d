#include "data/DataModel.h"

void DataModel::LoadAllDatas()
{
    for (DataManagerBase* const module : listDatas)
        module->LoadAllDatas();
    welcomeBack.LoadAllDatas();
    hospital.clear();
    dataWorldmapCurrency.clear();
}
