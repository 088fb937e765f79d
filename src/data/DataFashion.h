#pragma once

#include "data/DataKey.h"
#include "data/FashionKeys.h"
#include "data/ModelFashionData.h"
#include "data/ModuleValue.h"

// The outfit parts that the player owns and those that the nurse wears.
// Types of parts: 1 head, 2 body, 3 shoes, 4 accessory.
class DataFashion final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::Fashion; }

    const ModuleInt currentHead{this, DataKey::FashionKey::Head};
    const ModuleInt currentBody{this, DataKey::FashionKey::Body};
    const ModuleInt currentShoes{this, DataKey::FashionKey::Shoer};
    const ModuleInt currentAccessory{this, DataKey::FashionKey::Accessory};

    // The quest for outfit parts
    const ModuleInt countItemCollect{this, DataKey::FashionKey::ItemCollect};
    const ModuleInt receivingGifts{this, DataKey::FashionKey::receivingGifts, 1};
    const ModuleInt IdFashionRadom{this, DataKey::FashionKey::IdFashionRadom};
    int CurrentRank() { return GetInt(DataKey::FashionKey::CurrentRank, receivingGifts()); }
    void CurrentRank(int rank) { SetInt(DataKey::FashionKey::CurrentRank, rank); }
    void SetRank(); // after a gift was received

    const std::vector<ModelFashionData>& GetListFashionData(int type); // what is owned of a type
    ModelFashionData GetFashionData(int itemId, int type);             // a part that isn't owned reads all 0
    void SetData(int type, std::vector<ModelFashionData> parts);
    void SetModelFashion(int type, const ModelFashionData& part);

    // Gives the player a part. Head, body and shoes of one collection make a set.
    void AddFashion(int iD, int intType);
    void CoutItem(int iD, int intType);     // counts an owned part for the quest
    void SetFullFashion(int idClan);        // counts a set
    void PlusFashion(int idClan, int plus); // the bonus for every fifth set

    void LoadAllDatas(std::string_view ints = {}, std::string_view floats = {}, std::string_view texts = {}) override;

private:
    using Parts = OrderedMap<int, std::vector<ModelFashionData>>;
    Parts& Owned();
    const ModelFashionData* Find(int itemId, int type);
    std::vector<ModelFashionData> CompleteSet(int clan, int type); // the two parts that make one with it, or none

    std::optional<Parts> owned; // by type, read at first use
};
