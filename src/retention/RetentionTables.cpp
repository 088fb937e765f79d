/*
 * Loads this folder's tables and names their types for the check of the content. Each LoadLocalCfg
 * passes its own TABLE_NAME on; tables made of rows put them into datas, the two with fields of
 * their own are read whole. RegisterRetentionTables repeats the names as literals, so renaming a
 * table means changing both.
 */
#include "retention/RegisterRetention.h"

#include "foundation/TableTypes.h"
#include "retention/TableAchievement.h"
#include "retention/TableDailyBonus.h"
#include "retention/TableIDPatient.h"
#include "retention/TableItemGoalTaskWCB.h"
#include "retention/TableItemWCB.h"
#include "retention/TableMemory.h"
#include "retention/TablePatient.h"
#include "retention/TableRewardWCB.h"
#include "retention/TableUnlockPatient.h"

TableAchievement TableAchievement::LoadLocalCfg()
{
    // The braces fill the first member, so datas must stay in front in this and the other row
    // tables; the static TABLE_NAME doesn't count.
    return {TableFiles::Rows<AchievementItemData>(TABLE_NAME)};
}

TableDailyBonus TableDailyBonus::LoadLocalCfg()
{
    return {TableFiles::Rows<DailyBonusItemData>(TABLE_NAME)};
}

TableIDPatient TableIDPatient::LoadLocalCfg()
{
    return {TableFiles::Rows<IDPatientData>(TABLE_NAME)};
}

TableItemGoalTaskWCB TableItemGoalTaskWCB::LoadLocalCfg()
{
    // Read as one object, since it consists of three lists, Day1 to Day3, and not of a single list
    // of rows.
    return TableFiles::Load<TableItemGoalTaskWCB>(TABLE_NAME);
}

TableItemWCB TableItemWCB::LoadLocalCfg()
{
    return {TableFiles::Rows<ItemWCBTask>(TABLE_NAME)};
}

TableMemory TableMemory::LoadLocalCfg()
{
    return {TableFiles::Rows<MemoryItemData>(TABLE_NAME)};
}

TablePatient TablePatient::LoadLocalCfg()
{
    return {TableFiles::Rows<PatientItemData>(TABLE_NAME)};
}

TableRewardWCB TableRewardWCB::LoadLocalCfg()
{
    return TableFiles::Load<TableRewardWCB>(TABLE_NAME);
}

TableUnlockPatient TableUnlockPatient::LoadLocalCfg()
{
    return {TableFiles::Rows<UnlockPatientData>(TABLE_NAME)};
}

void RegisterRetentionTables()
{
    // KeyedRows goes with the tables loaded by Rows, the bare table type with those loaded by
    // Load. A table that changes its form has to change in both places.
    TableTypes::Add<KeyedRows<AchievementItemData>>("Achievement");
    TableTypes::Add<KeyedRows<PatientItemData>>("Patient_1");
    TableTypes::Add<KeyedRows<IDPatientData>>("Patient_ID");
    TableTypes::Add<KeyedRows<UnlockPatientData>>("Patient_Unlock");
    TableTypes::Add<KeyedRows<MemoryItemData>>("Memory");
    TableTypes::Add<KeyedRows<DailyBonusItemData>>("DailyBonus");
    TableTypes::Add<TableRewardWCB>("WelcomeBack");
    TableTypes::Add<KeyedRows<ItemWCBTask>>("WelcomeBack_Task");
    TableTypes::Add<TableItemGoalTaskWCB>("WelcomeBack_GoalTask");
}
