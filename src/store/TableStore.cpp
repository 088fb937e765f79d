#include "store/TableStore.h"

#include "foundation/GameConfigManager.h"

std::shared_ptr<TableStore> TableStore::LoadLocalCfg()
{
    const int tier = GameConfigManager::Instance->tableStoreType.Tier();
    return std::make_shared<TableStore>(TableFiles::Load<TableStore>(TABLE_NAME + std::to_string(tier)));
}

void TableStore::Complete()
{
    for (auto* const packs :
         {&Pack,         &Gem,         &Coin,           &StarterPack,    &SpecialOffer, &Revive,    &GreatDeals,
          &NewBeginning, &NeverGiveUp, &DontGiveUp,     &NoAds,          &SeasonPass,   &BonusPass, &SeasonPassStore,
          &HelloSummer,  &USD,         &HolidayOffer_1, &HolidayOffer_2, &Heart,        &FreeGem,   &PickOne,
          &Survival,     &PackCoin,    &SaveMe})
        TableFiles::Complete(*packs);
}
