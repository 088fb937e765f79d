#include "gameplay/LevelPreparation.h"

#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/LevelTables.h"

void LevelPreparation::Normal(int level)
{
    GameSetting::Run = RunKind::Normal;
    GameSetting::Num_Levels = level;
    GameSetting::isPlayGame = GameSetting::isPauseGame = GameSetting::isEndGame = false;
    const int hospital = GameSetting::IDHospital();
    LevelTables::LoadInfoLevel(level);
    LevelTables::LoadInfoItem(hospital);
    LevelTables::LoadInfoDoctor(hospital);
    GameConfigManager::Instance->upgradeData = UpgradeData::LoadLocalCfg(hospital);
}
