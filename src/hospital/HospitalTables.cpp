/*
 * Loads the two fashion tables and registers the type that belongs to each table name.
 */
#include "hospital/RegisterHospital.h"

#include "foundation/TableFashions.h"
#include "foundation/TableTypes.h"
#include "foundation/UpgradeData.h"
#include "hospital/TableFashionConfigReward.h"

TableFashionConfigReward::Rows TableFashionConfigReward::LoadLocalCfg()
{
    return TableFiles::Load<Rows>(TABLE_NAME);
}

FashionData TableFashions::LoadLocalCfg()
{
    return TableFiles::Load<FashionData>(TABLE_NAME);
}

void RegisterHospitalTables()
{
    // The pattern ends in a digit, so names such as table_upgrade_1 and table_upgrade_2 share one
    // type.
    TableTypes::Add<UpgradeData>("table_upgrade_\\d");
    TableTypes::Add<FashionData>("FashionDownload");
    TableTypes::Add<TableFashionConfigReward::Rows>("FashionConfigReward");
}
