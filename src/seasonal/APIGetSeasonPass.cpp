/*
 * Starts the announced season if the record names one for this game.
 */
#include "seasonal/APIGetSeasonPass.h"

#include "seasonal/SeasonPassManager.h"

void APIGetSeasonPassResult::ReadData()
{
    if (ReadRecord(sspConfig) && sspConfig.id_ssp != -1 && sspConfig.IsForThisGame())
        SeasonPassManager::Begin(sspConfig);
}
