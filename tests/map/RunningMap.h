#pragma once

#include "../popups/RunningGame.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "hospital/CameraController.h"
#include "hospital/DecorateController.h"
#include "map/MapButtonController.h"
#include "map/MapChain.h"
#include "map/MapController.h"
#include "scene/Scenes.h"
#include "settings/RateController.h"

// A test on the map of hospital 1. Nothing shows itself there: a test names the steps that it wants.
class RunningMap : public RunningGame
{
protected:
    RunningMap()
    {
        ConnectDB::LoadDataGame();
        ConnectDB::LoadBoostData();
        ConnectDB::LoadDataDecorate();
        MapChain::Only({});
    }

    // All that wants to, but for what a new player would meet on each visit.
    static void ShowEverything()
    {
        std::vector<MapStep> steps;
        for (int i = 0; i < static_cast<int>(MapStep::Count); ++i)
            if (const auto step = static_cast<MapStep>(i);
                step != MapStep::CanAutoShowDailyBonus && step != MapStep::CanAutoShowRate)
                steps.push_back(step);
        MapChain::Only(steps);
    }

    void OpenMap()
    {
        Scenes::Open("MapHos1");
        Play(0.5);
    }
    static void SetLevel(int level) { DataManager::GetDataWorldmap(1).Level(level); }
    static void Buy(int item, int hospital = 1)
    {
        DataManager::GetDataHospital(hospital).dataDecorate.SetData({.id = item, .Unlock = 1});
    }
    // No new doctor introduces himself.
    static void HireAll()
    {
        for (int doctor = 1; doctor <= 5; ++doctor)
            for (const int gender : {0, 1, 0})
                GameData::SetDataDoctor(doctor, gender);
    }
    static MapButtonController& Hub() { return *MapButtonController::Instance; }
    static DecorateController& Hospital() { return *DecorateController::Instance; }
    static CameraController& Eye() { return *CameraController::Instance; }
};
