#include "gameplay/LevelPreparation.h"

#include "core/World.h"
#include "data/DataManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/LevelTables.h"
#include "gameplay/CharacterPools.h"
#include "gameplay/GameController.h"
#include "scene/Scenes.h"
#include "startup/SceneName.h"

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

bool LevelPreparation::PlayAtOnce(int level)
{
    DataWorldmap& map = DataManager::GetDataWorldmap(GameSetting::IDWorldMap);
    map.Level(std::max(map.Level(), level));
    Normal(level);
    CharacterPools::SetDataNewPatient();
    constexpr double kFloorIsReady = 0.1;
    const bool opened = static_cast<bool>(Scenes::Open(SceneName::SCENE_GAMEPLAY));
    World::After(kFloorIsReady, [] { GameController::Instance->PlayGame(); }, {});
    return opened;
}
