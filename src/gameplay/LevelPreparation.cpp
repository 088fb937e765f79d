/*
 * Fills GameSetting and the configuration with what the coming level needs, for a normal level, an
 * endless run, a mini-game or an emergency event. The entry points set Run before they call Load,
 * so whatever Load calls already sees the new kind of run. The mini-game and the event load a
 * normal level as a base and then write their own values over it. Next chooses between Normal and
 * EndLess by the player's progress.
 */
#include "gameplay/LevelPreparation.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/Hospitals.h"
#include "foundation/UpgradeData.h"
#include "popups/UIController.h"

namespace
{
// Mini-games and events take their hospital as the player has come to know it.
int LastNormalLevel()
{
    // Past the hospital's last level, that last one is used: level 81 with a total of 80 gives 80.
    return std::min(GameData::OnGetLevel(), GameSetting::TotalLevelHos(GameSetting::IDHospital()));
}
}

void LevelPreparation::LoadGroup()
{
    // PatientDraws picks things from Group1 to Group3, so devices have to enter their orders after
    // this.
    for (auto* const orders : {&GameSetting::List_ID_OrderCheckUp, &GameSetting::Group1, &GameSetting::Group2,
                               &GameSetting::Group3, &GameSetting::List_ID_OrderMedicineStore})
        orders->clear();
}

void LevelPreparation::ClearBoosters()
{
    // Load runs this for each kind of run, so help from the level before does not carry over.
    GameSetting::isUsingFreeze = GameSetting::isUsingRobotService = GameSetting::isUsingCleanMachine = false;
    GameSetting::isUsingRocket = GameSetting::isUsingSuperMachine = false;
    GameSetting::isUsingDoubleRevenue = GameSetting::isUsingDoctorSkill = false;
    GameSetting::watchedAdsPatience = GameSetting::watchedAdsNMC = false;
    GameSetting::watchedAdsNMT = GameSetting::watchedAdsNSC = false;
}

void LevelPreparation::Load(int level)
{
    GameSetting::isPlayGame = GameSetting::isPauseGame = GameSetting::isEndGame = false;
    ClearBoosters();
    const int hospital = GameSetting::IDHospital();
    ConnectDB::LoadInfoLevel(level);
    GameSetting::GoalLevel = GameSetting::Goal1; // until a difficulty is chosen
    ConnectDB::LoadInfoItem(hospital);
    ConnectDB::LoadInfoDoctor(hospital);
    GameConfigManager::Instance->upgradeData = UpgradeData::LoadLocalCfg(hospital);
    LoadGroup();
}

int LevelPreparation::HospitalOf(int level)
{
    // The totals are compared with the running level number, so each includes the hospitals before
    // it. With totals of 40 and 80, level 40 gives 1 and level 41 gives 2; a level beyond all
    // totals gives kLast.
    int hospital = 1;
    while (hospital < Hospitals::kLast && level > GameSetting::TotalLevelHos(hospital))
        ++hospital;
    return hospital;
}

void LevelPreparation::Normal(int level)
{
    GameSetting::Run = RunKind::Normal;
    GameSetting::Num_Levels = level;
    Load(level);
}

void LevelPreparation::EndLess(int hospital)
{
    GameSetting::INTEndLess = hospital;
    GameSetting::Run = RunKind::EndLess;
    Load(1); // there is one row, and the player's progress changes it
    ConnectDB::LoadDataAdsInterEndLess();
    UIController::SetInforEndLessLevel();
}

void LevelPreparation::Next()
{
    const int level = GameData::OnGetLevel(), hospital = GameSetting::IDHospital();
    // The total is itself still a normal level; endless play starts one above it.
    if (level > GameSetting::TotalLevelHos(hospital))
        EndLess(hospital);
    else
        Normal(level);
}

void LevelPreparation::MiniEndLess()
{
    GameSetting::Run = RunKind::MiniEndLess;
    GameSetting::isAddCoinGemMinigame = 0;
    Load(LastNormalLevel());
    ConnectDB::LoadInfoMiniGameEndless(GameSetting::IDHospital());
    // These come after Load so that the mini-game's values are the ones that stand.
    GameSetting::Mode = GameSetting::M_Mode;
    GameSetting::Type = GameSetting::M_Type;
    GameSetting::Condition1 = GameSetting::M_Condition1;
    GameSetting::Condition2 = GameSetting::M_Condition2;
    GameSetting::Time = static_cast<float>(GameSetting::M_Time);
    GameSetting::Goal1 = GameSetting::M_Goal1;
    GameSetting::Goal2 = GameSetting::M_Goal2;
    GameSetting::Goal3 = GameSetting::M_Goal3;
}

void LevelPreparation::EmergencyRush()
{
    GameSetting::Run = RunKind::EmergencyRush;
    const int hospital = GameSetting::IDHospital();
    Load(LastNormalLevel());
    ConnectDB::LoadInfoEmergencyRush(hospital);
    GameSetting::Mode = GameSetting::Event_Mode;
    GameSetting::Type = GameSetting::Event_Type;
    GameSetting::Condition1 = GameSetting::Event_Condition1;
    GameSetting::Condition2 = GameSetting::Event_Condition2;
    GameSetting::ControlPlus = 0;
    const std::string key = DataKey::DataEndLess::Difficulty_EndLess + std::to_string(hospital);
    // The difficulty is stored per hospital, and the higher one wins: 1 set and 3 stored gives 3,
    // and so does 3 set and 1 stored.
    const int reached = DataManager::GetDataModel().tableEndLess.GetInt(key, GameSetting::Difficulty);
    GameSetting::Difficulty = std::max(GameSetting::Difficulty, reached);
}
