#include "store/TableStore.h"

#include "foundation/GameConfigManager.h"
#include "store/StoreTypeTable.h"

std::shared_ptr<TableStore> TableStore::LoadLocalCfg()
{
    const int tier = GameConfigManager::Instance->tableStoreType.Tier();
    return std::make_shared<TableStore>(TableFiles::Load<TableStore>(TABLE_NAME + std::to_string(tier)));
}

std::array<const TableStore::Packs*, 24> TableStore::All() const
{
    return {&Pack,         &Gem,         &Coin,           &StarterPack,    &SpecialOffer, &Revive,    &GreatDeals,
            &NewBeginning, &NeverGiveUp, &DontGiveUp,     &NoAds,          &SeasonPass,   &BonusPass, &SeasonPassStore,
            &HelloSummer,  &USD,         &HolidayOffer_1, &HolidayOffer_2, &Heart,        &FreeGem,   &PickOne,
            &Survival,     &PackCoin,    &SaveMe};
}

void TableStore::Complete()
{
    for (const Packs* const packs : All())
        TableFiles::Complete(const_cast<Packs&>(*packs));
}

const StoreItemData* TableStore::Find(std::string_view product) const
{
    for (const Packs* const packs : All())
        if (const auto found = std::ranges::find(*packs, product, &StoreItemData::Bundle); found != packs->end())
            return product.empty() ? nullptr : &*found;
    return nullptr;
}
