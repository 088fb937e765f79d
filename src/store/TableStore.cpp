/*
 * Loads the store catalogue that fits the player's spending and searches it by product id. Both
 * completing and searching walk the shelves through the field list of TableStore, so a shelf left
 * out of FIELDS is neither completed nor found.
 */
#include "store/TableStore.h"

#include "foundation/GameConfigManager.h"
#include "store/StoreTypeTable.h"

namespace
{
// Whatever its FIELDS name.
template <class Store, class Visit>
void ForEachShelf(Store& store, const Visit& visit)
{
    using Packs = std::conditional_t<std::is_const_v<Store>, const TableStore::Packs, TableStore::Packs>;
    // The cast from an untyped address holds only while every field named there is a Packs vector.
    for (const Field& field : FieldsOf<TableStore>().fields)
        visit(*static_cast<Packs*>(field.In(&store)));
}
}

std::shared_ptr<TableStore> TableStore::LoadLocalCfg()
{
    // Tier 2, for example, loads the table "IAP_Type_2".
    const int tier = GameConfigManager::Instance->tableStoreType.Tier();
    return std::make_shared<TableStore>(TableFiles::Load<TableStore>(TABLE_NAME + std::to_string(tier)));
}

void TableStore::Complete()
{
    ForEachShelf(*this, [](Packs& packs) { TableFiles::Complete(packs); });
}

const StoreItemData* TableStore::Find(std::string_view product) const
{
    const StoreItemData* pack = nullptr;
    const auto look = [&](const Packs& packs)
    {
        const auto found = std::ranges::find(packs, product, &StoreItemData::Bundle);
        // The first match in FIELDS order wins, though the later shelves are still visited. The
        // pointer leads into this table and must not outlive it.
        if (!pack && found != packs.end())
            pack = &*found;
    };
    if (!product.empty())
        ForEachShelf(*this, look);
    return pack;
}
