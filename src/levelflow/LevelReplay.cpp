/*
 * Starts the player's level over without leaving its scene. A running game is reset first, then
 * the level's data is prepared and the hospital built, and only then does a popup open on top. The
 * fresh level has to be in place before that popup.
 */
#include "levelflow/LevelReplay.h"

#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/TableGameConfig.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "gameplay/GameController.h"
#include "gameplay/LevelPreparation.h"
#include "gameplay/ManagerHospital.h"
#include "popups/TopbarManager.h"
#include "popups/UIController.h"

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
    // Minigames go to the upgrades whatever is unlocked. Other levels need both the unlocked
    // feature and a ControlUpgrade_ABTest other than 0, else the level popup opens.
    if (GameSetting::isMiniEndLess() || (hasUpgrades && config.tableGameConfig.ControlUpgrade_ABTest != 0))
        UIController::InitUIUpgrade();
    else
        UIController::InitUISellectLevel();
}
}

void LevelReplay::InitSellectGamePlay()
{
    if (GameController::Instance)
        GameController::Instance->RestartGameplay();
    Prepare();
    TopbarManager::Instance->HideTopbarMap();
    ManagerHospital::Instance->InsHos();
    OpenWhatComesBefore();
}
