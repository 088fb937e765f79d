#include "retention/RegisterRetention.h"

#include "data/NewDay.h"
#include "retention/AchievementController.h"
#include "retention/DailyRewardManager.h"

void RegisterRetention()
{
    RegisterRetentionTables();
    ComponentTypes::Add<AchievementController>("AchievementController");
    NewDay::Add(DailyRewardManager::ResetData);
}
