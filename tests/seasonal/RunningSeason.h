#pragma once

#include "data/DataIAP.h"
#include "foundation/GameConfigManager.h"
#include "seasonal/DataSSPTask.h"
#include "seasonal/DataSeasonPass.h"
#include "seasonal/MonthlyEvents.h"
#include "seasonal/SeasonPassManager.h"
#include "seasonal/TableSeasonPassReward.h"
#include "store/RunningStore.h"

// A test of the season of June, which has already presented itself. Nothing else shows itself on the map.
class RunningSeason : public RunningStore
{
protected:
    RunningSeason()
    {
        HireAll();
        MapChain::Only({MapStep::CanAutoShowSSPIntro, MapStep::CanAutoShowSeasonPass});
        GameSetting::LevelUnlock_SSP = 18;
        SetLevel(20);
        MonthlyEvents::CheckMonth();
        Player().SetShowIntro(Id(), 1);
    }

    static int Id() { return SeasonPassManager::ID(); }
    static DataSeasonPass& Player() { return DataManager::GetDataModel().seasonPass; }
    static DataSSPTask& Tasks() { return DataManager::GetDataModel().sspTask; }
    static ModelSSPData Now() { return Player().GetSSPData(Id()); }
    static std::vector<SSPRewardData>& Rows() { return GameConfigManager::Instance->tableSSPReward.datas; }
    static void Pass(double seconds) { Clocks::SetUtc(Clocks::Utc() + seconds); }
};
