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

// A test on the map of hospital 1.
class RunningMap : public RunningGame
{
protected:
    static constexpr int kNever = 1'000'000;

    RunningMap()
    {
        ConnectDB::LoadDataGame();
        ConnectDB::LoadBoostData();
        ConnectDB::LoadDataDecorate();
        GameConfigManager::Instance->tableLevelUnlockFeature.Level_unlock_dailyBonus = kNever; // it would open each day
        RateController::Time("OK"); // else it asks as soon as its level is reached
    }

    void OpenMap()
    {
        Scenes::Open("MapHos1");
        Play(0.5);
    }
    // Only what belongs to the map, and these, still shows itself there.
    static void KeepOffersAway(std::initializer_list<MapStep> but = {})
    {
        constexpr std::array kOfTheMap{MapStep::CanShowPopupNavi,
                                       MapStep::CanAutoShowGameWin,
                                       MapStep::CanAutoCheckRewardKey,
                                       MapStep::CanAutoCheckShowNewItem,
                                       MapStep::CanAutoCheckNewHospitalReward,
                                       MapStep::CheckShowChooseDoctor,
                                       MapStep::CheckShowChooseDoctor1Hos4,
                                       MapStep::CheckShowChooseDoctor2Hos4,
                                       MapStep::CanAutoShowMysteriousGift,
                                       MapStep::CanAutoLoginFacebook,
                                       MapStep::CanAutoCheckRewardStarDecor,
                                       MapStep::CanAutoCheckCompletedDecor,
                                       MapStep::CanAutoCheckFinishDecorHos,
                                       MapStep::CanShowHandButtonPlay};
        for (int step = 0; step < static_cast<int>(MapStep::Count); ++step)
            if (std::ranges::count(kOfTheMap, static_cast<MapStep>(step)) == 0 &&
                std::ranges::count(but, static_cast<MapStep>(step)) == 0)
                MapChain::Fill(static_cast<MapStep>(step), {});
        TableLevelUnlockFeature& levels = GameConfigManager::Instance->tableLevelUnlockFeature;
        for (int* const level : {&levels.Level_unlock_GreatDeal, &levels.Level_unlock_PickOneOffer,
                                 &levels.Level_unlock_DontGiveUp, &levels.Level_unlock_Piggy})
            *level = kNever;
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
