/*
 * Loads the outfit packs for the buyer's tier: tier 2 reads "IAPFashionWeek_Type2", so
 * tableStoreType has to be loaded before.
 */
#include "seasonal/TableFashionWeekIAP.h"

#include "foundation/GameConfigManager.h"
#include "store/StoreTypeTable.h"

TableFashionWeekIAP TableFashionWeekIAP::LoadLocalCfg()
{
    const int tier = GameConfigManager::Instance->tableStoreType.Tier();
    return {TableFiles::Rows<ItemDataFashionWeek>(TABLE_NAME + std::to_string(tier))};
}
