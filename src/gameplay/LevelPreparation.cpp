#include "gameplay/LevelPreparation.h"

#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/LevelTables.h"

void LevelPreparation::Normal(int level)
{
    GameSetting::Run = RunKind::Normal;
    GameSetting::Num_Levels = level;
    GameSetting::isPlayGame = GameSetting::isPauseGame = GameSetting::isEndGame = false;
    ClearBoosters();
    const int hospital = GameSetting::IDHospital();
    LevelTables::LoadInfoLevel(level);
    GameSetting::GoalLevel = GameSetting::Goal1; // until a difficulty is chosen
    LevelTables::LoadInfoItem(hospital);
    LevelTables::LoadInfoDoctor(hospital);
    GameConfigManager::Instance->upgradeData = UpgradeData::LoadLocalCfg(hospital);
}

void LevelPreparation::ClearBoosters()
{
    GameSetting::isUsingFreeze = GameSetting::isUsingRobotService = GameSetting::isUsingCleanMachine = false;
    GameSetting::isUsingRocket = GameSetting::isUsingSuperMachine = false;
    GameSetting::isUsingDoubleRevenue = GameSetting::isUsingDoctorSkill = false;
}
