#pragma once

#include "data/DataManagerBase.h"
#include "data/SavedRecords.h"

// What the player did with one item of decoration; 0 is no, 1 is yes.
struct ModelDecorateData
{
    int id = 0;
    int Unlock = 0;     // bought
    int ShowOption = 0; // its popup was shown
};
FIELDS(ModelDecorateData, id, Unlock, ShowOption)

// The decoration of one hospital or world map.
class DataDecorateSync final : public DataManagerBase
{
public:
    ModelDecorateData GetDecorateData(int itemId); // one without a record reads all 0
    void SetData(const ModelDecorateData& record);

private:
    SavedRecords<ModelDecorateData> records;
};
