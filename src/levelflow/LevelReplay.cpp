#include "levelflow/LevelReplay.h"

#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "gameplay/GameController.h"
#include "gameplay/LevelPreparation.h"
#include "gameplay/ManagerHospital.h"
#include "map/TopbarManager.h"
#include "ui/UIController.h"

namespace
{
void Prepare()
{
    if (GameSetting::isMiniEndLess())
        LevelPreparation::MiniEndLess();
    else
        LevelPreparation::Next();
}

void OpenWhatComesBefore()
{
    const GameConfigManager& config = *GameConfigManager::Instance;
    const bool hasUpgrades = GameUtils::CheckUnlockFeature(config.tableLevelUnlockFeature.Level_unlock_Upgrade);
    if (GameSetting::isMiniEndLess() || (hasUpgrades && config.tableGameConfig.ControlUpgrade_ABTest != 0))
        UIController::InitUIUpgrade();
    else
        UIController::InitUISellectLevel();
}

// On the interface, since the popup that began it closes meanwhile.
Routine Replay()
{
    if (GameController::Instance)
        GameController::Instance->RestartGameplay();
    const Until gone([] { return !GameController::Instance; });
    co_await gone;
    Prepare();
    TopbarManager::Instance->HideTopbarMap();
    ManagerHospital::Instance->InsHos();
    const Until stands([] { return static_cast<bool>(GameController::Instance); });
    co_await stands;
    OpenWhatComesBefore();
}
}

void LevelReplay::InitSellectGamePlay()
{
    UIController::Instance->StartRoutine(Replay());
}
