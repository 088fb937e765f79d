/*
 * Loads the two tables of the level flow from local files and registers their types by table name,
 * the reward table as keyed rows of ItemRewardLevel.
 */
#include "levelflow/RegisterLevelFlow.h"

#include "foundation/TableTypes.h"
#include "gameplay/TableDontGiveUp.h"
#include "levelflow/TableRewardLevel.h"

TableDontGiveUp TableDontGiveUp::LoadLocalCfg()
{
    return TableFiles::Load<TableDontGiveUp>(TABLE_NAME);
}

TableRewardLevel TableRewardLevel::LoadLocalCfg()
{
    return {TableFiles::Rows<ItemRewardLevel>(TABLE_NAME)};
}

void RegisterLevelFlowTables()
{
    TableTypes::Add<TableDontGiveUp>("DontGiveUp");
    TableTypes::Add<KeyedRows<ItemRewardLevel>>("Reward_Difficult_Level");
}
