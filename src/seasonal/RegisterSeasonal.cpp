#include "seasonal/RegisterSeasonal.h"

#include "data/NewDay.h"
#include "seasonal/HappinessManager.h"
#include "seasonal/RegisterSeason.h"

void RegisterSeasonal()
{
    RegisterSeasonalTables();
    RegisterSeason();
    NewDay::Add(HappinessManager::ResetData);
}
