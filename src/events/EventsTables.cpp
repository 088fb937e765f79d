#include "events/RegisterEvents.h"

#include "events/TableEventEmergencyRushReward.h"
#include "events/TableEventRacingGoal.h"
#include "events/TableEventRacingReward.h"
#include "events/TableIAPEndless.h"
#include "events/TableItemEndless.h"
#include "foundation/TableTypes.h"

TableEventEmergencyRushReward TableEventEmergencyRushReward::LoadLocalCfg()
{
    return TableFiles::Load<TableEventEmergencyRushReward>(TABLE_NAME);
}

TableEventRacingGoal TableEventRacingGoal::LoadLocalCfg()
{
    return {TableFiles::Rows<EventRacingGoalData>(TABLE_NAME)};
}

TableEventRacingReward TableEventRacingReward::LoadLocalCfg()
{
    return TableFiles::Load<TableEventRacingReward>(TABLE_NAME);
}

TableIAPEndless TableIAPEndless::LoadLocalCfg()
{
    return {TableFiles::Rows<ItemIAPEndless>(TABLE_NAME)};
}

void RegisterEventsTables()
{
    TableTypes::Add<KeyedRows<EventRacingGoalData>>("Event_Racing_Goal");
    TableTypes::Add<TableEventRacingReward>("Event_Racing_Reward");
    TableTypes::Add<TableEventEmergencyRushReward>("EventEmergencyRush");
    TableTypes::Add<ListsOfRows<ItemEndlessData>>("EventEndLessTreasure");
    TableTypes::Add<KeyedRows<ItemIAPEndless>>("IAP_Treasure");
}
