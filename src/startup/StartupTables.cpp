/*
 * Ties the names of the startup tables to the types that their content is checked against.
 */
#include "startup/RegisterStartup.h"

#include "foundation/AdsInterRows.h"
#include "foundation/TableTypes.h"
#include "startup/ItemThankUpdate.h"

void RegisterStartupTables()
{
    TableTypes::Add<ItemThankUpdate>("ThanksForUpdate");
    TableTypes::Add<ListsOfRows<AdsInterRemote>>("AdsInterRemote");
    TableTypes::Add<KeyedRows<AdsInterEndLessMode>>("EndlessMode_AdsInter");
}
