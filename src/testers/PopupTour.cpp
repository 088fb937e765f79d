/*
 * Steps through a fixed list of stops, one for each call of Next, so that a tester can look at the
 * popups in turn. The position is kept in CheatQA and not here. Most stops open a popup by name,
 * while two are handled apart: one reloads the tables of the current hospital and level, the other
 * opens the thanks for an update.
 */
#include "testers/PopupTour.h"

#include "data/GameData.h"
#include "foundation/CheatQA.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/UpgradeData.h"
#include "gameplay/GameController.h"
#include "popups/UIController.h"

namespace
{
// Both are indices into kStops, so inserting or removing a name before them means changing them
// too.
constexpr int kTables = 10, kThanks = 19; // stops that are no popup of the usual kind

// A running level begins anew with them.
void ReadTables()
{
    const int hospital = GameSetting::IDHospital();
    // The upgrades and the item data belong to a hospital, the level data to the current level, so
    // both are read afresh from the present progress.
    GameConfigManager::Instance->upgradeData = UpgradeData::LoadLocalCfg(hospital);
    ConnectDB::LoadInfoLevel(GameData::OnGetLevel());
    ConnectDB::LoadInfoItem(hospital);
    // Outside a level there is no GameController, and the tables are merely reloaded.
    if (GameController::Instance)
        UIController::InitSellectGamePlay();
}
}

void PopupTour::Next()
{
    static constexpr const char* kStops[] = {"UISetting",
                                             "UIDailyBonus",
                                             "UILostHeart",
                                             "UIEditProfile",
                                             "UIAchievement",
                                             "UIStore",
                                             "UISpecialOffer",
                                             "UIStarterPack",
                                             "UIPiggyBank",
                                             "UIPiggyBankInfo",
                                             "",
                                             "",
                                             "UIGamePause",
                                             "UIGameLose",
                                             "UIGameWin",
                                             "UIQuitGameplay",
                                             "UIRestartGameplay",
                                             "UINeedMore",
                                             "UIGameplay",
                                             ""};
    UIController& screen = *UIController::Instance;
    // Counts on even where nothing opens. The first call with a counter of 0 takes "UISetting" and
    // leaves 1 for the next.
    const int stop = CheatQA::Instance->indexUI++;
    // The popup of the stop before has to go first, or the popups would pile up.
    if (screen.currentPopup)
        screen.currentPopup->Destroy();
    if (stop == kTables)
        ReadTables();
    else if (stop == kThanks)
        UIController::InitThankUpdate({});
    else if (stop < static_cast<int>(std::size(kStops)) && *kStops[stop])
        screen.OpenByName(kStops[stop]);
}
