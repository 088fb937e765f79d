/*
 * Registers under which table names the store's types are read; the last name is a pattern ending
 * in a digit.
 */
#include "store/RegisterStore.h"

#include "foundation/TableTypes.h"
#include "store/StoreTypeTable.h"
#include "store/TableStore.h"

StoreTypeTable StoreTypeTable::LoadLocalCfg()
{
    return {TableFiles::Rows<StoreItemType>(TABLE_NAME)};
}

void RegisterStoreTables()
{
    TableTypes::Add<KeyedRows<StoreItemType>>("TypeUser");
    TableTypes::Add<TableStore>("IAP_Type_\\d");
}
