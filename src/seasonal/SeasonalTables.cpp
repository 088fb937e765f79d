/*
 * Connects the seasonal tables to the table files in two ways. Each LoadLocalCfg reads the table's
 * own file by its TABLE_NAME, while RegisterSeasonalTables tells TableTypes which type belongs to
 * which table name. Tables that are a plain list are read as rows and registered as KeyedRows; the
 * others are loaded and registered as the whole struct. A change of a table's shape therefore has
 * to be made in both places.
 */
#include "seasonal/RegisterSeasonal.h"

#include "foundation/TableTypes.h"
#include "seasonal/TableFashionWeek.h"
#include "seasonal/TableFashionWeekIAP.h"
#include "seasonal/TableFashionWeekIAPEmerald.h"
#include "seasonal/TableFashionWeekReward.h"
#include "seasonal/TableHappinessConfig.h"
#include "seasonal/TableHappinessTask.h"
#include "seasonal/TableSeasonPass.h"
#include "seasonal/TableSeasonPassIAP.h"
#include "seasonal/TableSeasonPassQuest.h"
#include "seasonal/TableSeasonPassReward.h"

TableFashionWeek TableFashionWeek::LoadLocalCfg()
{
    // The braces fill the members in order, so the rows have to stay the first member of the
    // table.
    return {TableFiles::Rows<FashionWeek>(TABLE_NAME)};
}

TableFashionWeekIAPEmerald TableFashionWeekIAPEmerald::LoadLocalCfg()
{
    return {TableFiles::Rows<ItemDataFashionWeekEmerald>(TABLE_NAME)};
}

TableFashionWeekReward TableFashionWeekReward::LoadLocalCfg()
{
    return {TableFiles::Rows<FashionWeekData>(TABLE_NAME)};
}

TableHappinessConfig TableHappinessConfig::LoadLocalCfg()
{
    return {TableFiles::Rows<HappinessConfigData>(TABLE_NAME)};
}

TableHappinessTask TableHappinessTask::LoadLocalCfg()
{
    // Loaded as the struct itself, not as a list of rows, which matches its registration below.
    return TableFiles::Load<TableHappinessTask>(TABLE_NAME);
}

TableSeasonPass TableSeasonPass::LoadLocalCfg()
{
    return {TableFiles::Rows<SeasonPassData>(TABLE_NAME)};
}

TableSeasonPassIAP TableSeasonPassIAP::LoadLocalCfg()
{
    return TableFiles::Load<TableSeasonPassIAP>(TABLE_NAME);
}

TableSeasonPassQuest TableSeasonPassQuest::LoadLocalCfg()
{
    return TableFiles::Load<TableSeasonPassQuest>(TABLE_NAME);
}

TableSeasonPassReward TableSeasonPassReward::LoadLocalCfg()
{
    return {TableFiles::Rows<SSPRewardData>(TABLE_NAME)};
}

void RegisterSeasonalTables()
{
    // The names are patterns, and a doubled backslash in the source is a single one in the
    // pattern.
    TableTypes::Add<KeyedRows<SeasonPassData>>("SeasonPass");
    TableTypes::Add<TableSeasonPassQuest>("SeasonPass_dailyQuest");
    // The suffix is optional: both "SeasonPass_reward" and "SeasonPass_rewardT2" fit.
    TableTypes::Add<KeyedRows<SSPRewardData>>("SeasonPass_reward(T\\d+)?");
    TableTypes::Add<TableSeasonPassIAP>("IAP_SSP\\d*");
    TableTypes::Add<KeyedRows<FashionWeek>>("FashionWeek");
    TableTypes::Add<KeyedRows<FashionWeekData>>("FashionWeekReward\\d+");
    // One digit for the tier, which TableFashionWeekIAP appends to its TABLE_NAME when it loads.
    TableTypes::Add<KeyedRows<ItemDataFashionWeek>>("IAPFashionWeek_Type\\d");
    TableTypes::Add<KeyedRows<ItemDataFashionWeekEmerald>>("IAPFashionWeekEmerald");
    TableTypes::Add<KeyedRows<HappinessConfigData>>("Event_Happines_config");
    TableTypes::Add<TableHappinessTask>("Event_Happines_Task");
}
