#include "retention/RegisterRetention.h"

#include "data/NewDay.h"
#include "retention/DailyRewardManager.h"
void RegisterRetention()
{
    RegisterRetentionTables();
    NewDay::Add(DailyRewardManager::ResetData);
}
