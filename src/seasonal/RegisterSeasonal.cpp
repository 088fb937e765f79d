#include "seasonal/RegisterSeasonal.h"

#include "data/NewDay.h"
#include "seasonal/HappinessManager.h"
#include "seasonal/SeasonPassManager.h"
void RegisterSeasonal()
{
    RegisterSeasonalTables();
    NewDay::Add(SeasonPassManager::ResetData);
    NewDay::Add(HappinessManager::ResetData);
}
