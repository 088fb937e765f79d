#include "gameplay/LevelPreparation.h"

#include "foundation/ConnectDB.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "hospital/GameData.h"
#include "levelflow/EndLessLevels.h"

namespace
{
void Load(RunKind run, int row)
{
    GameSetting::Run = run;
    GameSetting::isPlayGame = GameSetting::isPauseGame = GameSetting::isEndGame = false;
    for (auto* const orders : {&GameSetting::List_ID_OrderCheckUp, &GameSetting::Group1, &GameSetting::Group2,
                               &GameSetting::Group3, &GameSetting::List_ID_OrderMedicineStore})
        orders->clear(); // the devices enter theirs again
    LevelPreparation::ClearBoosters();
    const int hospital = GameSetting::IDHospital();
    ConnectDB::LoadInfoLevel(row);
    GameSetting::GoalLevel = GameSetting::Goal1; // until a difficulty is chosen
    ConnectDB::LoadInfoItem(hospital);
    ConnectDB::LoadInfoDoctor(hospital);
    GameConfigManager::Instance->upgradeData = UpgradeData::LoadLocalCfg(hospital);
}
}

void LevelPreparation::Normal(int level)
{
    GameSetting::Num_Levels = level;
    Load(RunKind::Normal, level);
}

void LevelPreparation::EndLess()
{
    GameSetting::INTEndLess = GameSetting::IDHospital();
    ConnectDB::LoadDataAdsInterEndLess();
    Load(RunKind::EndLess, 1);
    EndLessLevels::SetInforEndLessLevel();
}

void LevelPreparation::Next()
{
    const int level = GameData::OnGetLevel();
    if (level > GameSetting::TotalLevelHos(GameSetting::IDHospital()))
        EndLess();
    else
        Normal(level);
}

void LevelPreparation::ClearBoosters()
{
    GameSetting::isUsingFreeze = GameSetting::isUsingRobotService = GameSetting::isUsingCleanMachine = false;
    GameSetting::isUsingRocket = GameSetting::isUsingSuperMachine = false;
    GameSetting::isUsingDoubleRevenue = GameSetting::isUsingDoctorSkill = false;
}
