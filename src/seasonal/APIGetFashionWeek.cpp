/*
 * Hands the announced Fashion Week to the save if the record names one for this game.
 */
#include "seasonal/APIGetFashionWeek.h"

#include "data/DataManager.h"
#include "seasonal/DataFashionWeek.h"

void APIGetFashionWeekResult::ReadData()
{
    if (ReadRecord(fashionweekConfig) && fashionweekConfig.id_fsw != -1 && fashionweekConfig.IsForThisGame())
        DataManager::GetDataModel().fashionWeek.Begin(fashionweekConfig);
}
