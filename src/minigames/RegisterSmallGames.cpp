/*
 * Ties the smaller mini-games to shared registries by name. RegisterSmallGames runs the tutorial
 * codes' registration, adds a back key handler and the showcase entries, then pairs each component
 * type with the string that stands for it. The showcase helpers pass their choice through
 * GameSetting, so they write the level there before they open a scene. The back key handler looks
 * at the live controllers to tell a drawing from a run.
 */
#include "minigames/RegisterMiniGames.h"

#include "core/ComponentType.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "minigames/ItemMiniGameLevel.h"
#include "minigames/MiniGameCard.h"
#include "minigames/MiniGameLevel.h"
#include "minigames/UIQuitMinigame.h"
#include "minigames/WinMiniGameController.h"
#include "minigames/WonRewards.h"
#include "minigames/care/ActionMinigame.h"
#include "minigames/care/MiniGameManager.h"
#include "minigames/care/MiniGamePlayController.h"
#include "minigames/draw/ItemDraw.h"
#include "minigames/draw/LineDrawControl.h"
#include "minigames/draw/LoseDrawController.h"
#include "minigames/draw/WinDrawControl.h"
#include "minigames/endless/ItemEndLess.h"
#include "minigames/run/CusMinigameRun.h"
#include "minigames/run/ItemEndGame.h"
#include "minigames/run/LoseMinigameRun.h"
#include "minigames/run/MiniGameRunController.h"
#include "minigames/run/MoveCusMinigame.h"
#include "minigames/run/NextMinigameRun.h"
#include "minigames/run/RoadRow.h"
#include "minigames/run/RunOrDraw.h"
#include "minigames/run/SpawnItemMinigameRun.h"
#include "minigames/run/TopbarMinigameRun.h"
#include "popups/BackKey.h"
#include "popups/Showcase.h"
#include "popups/UIController.h"
#include "scene/Scenes.h"

namespace
{
// Drawings open the same scene as the lane runner; the level number stored beforehand says which
// figure is wanted.
void ShowDrawing(int level)
{
    GameSetting::IDGameDraw = level;
    Scenes::Open("MiniGameRun");
}

// The back key leaves the board, and asks before it leaves a run. Popups close first.
bool LeaveBoardOrRun()
{
    // False means that nothing was done here: either no mini-game scene is open, or a popup is
    // still active.
    if (!GameUtils::IsSceneMiniGame() || !UIController::Instance->IsNoActivePopup())
        return false;
    // The drawing board is tried first, and the run's controller is asked only when there is no
    // board.
    if (LineDrawControl::Instance)
        LineDrawControl::Instance->Leave();
    else if (MiniGameRunController::Instance->CanPause())
        UIController::InitUIQuitMinigame();
    // True is returned even if the run can't pause now; in that case no quit popup opens.
    return true;
}

void ShowScene(int level)
{
    // Mode and level go in before the scene opens, and mode 0 is set each time, so a mode left
    // from an earlier game doesn't carry over.
    GameSetting::PinMode = 0;
    GameSetting::PinLevel = level;
    Scenes::Open("MiniGame");
}
}

void RegisterSmallGames()
{
    RegisterMiniGameCodes();
    BackKey::Add(LeaveBoardOrRun);
    Showcase::Add("MiniGameLevel", MiniGameLevel::Open);
    // The lambda copies the level because it is called after the loop has ended. The names run
    // from Draw1 to Draw12.
    for (int level = 1; level <= 12; ++level)
        Showcase::Add("Draw" + std::to_string(level), [level] { ShowDrawing(level); });
    for (int level = 1; level <= 14; ++level)
        Showcase::Add("Scene" + std::to_string(level), [level] { ShowScene(level); });

    // Type and name are separate arguments here: renaming a class leaves the name as it was, and
    // changing the string breaks whatever looks the component up by it.
    ComponentTypes::Add<WonRewards>("WonRewards");
    ComponentTypes::Add<UIQuitMinigame>("UIQuitMinigame");
    ComponentTypes::Add<WinMiniGameController>("WinMiniGameController");
    ComponentTypes::Add<MiniGameLevel>("MiniGameLevel");
    ComponentTypes::Add<ItemMiniGameLevel>("ItemMiniGameLevel");
    ComponentTypes::Add<FinkeyMinigame>("FinkeyMinigame");
    ComponentTypes::Add<MiniGameCard>("MiniGameCard");
    ComponentTypes::Add<ItemDraw>("ItemDraw");
    ComponentTypes::Add<ItemEndLess>("ItemEndLess");

    ComponentTypes::Add<MiniGameManager>("MiniGameManager");
    ComponentTypes::Add<ClickPointMiniGame>("ClickPointMiniGame");
    ComponentTypes::Add<ClickPointMiniGame2>("ClickPointMiniGame2");
    ComponentTypes::Add<ClickPointMiniGame3>("ClickPointMiniGame3");
    ComponentTypes::Add<ClickPointMiniGame4>("ClickPointMiniGame4");
    ComponentTypes::Add<ClickPointMiniGame5>("ClickPointMiniGame5");
    ComponentTypes::Add<StepBar>("StepBar");
    ComponentTypes::Add<MiniGamePlayController>("MiniGamePlayController");
    ComponentTypes::Add<ActionMinigame>("ActionMinigame");

    ComponentTypes::Add<LineDrawControl>("LineDrawControl");
    ComponentTypes::Add<LevelDraw>("LevelDraw");
    ComponentTypes::Add<PointDrawControl>("PointDrawControl");
    ComponentTypes::Add<WinDrawControl>("WinDrawControl");
    ComponentTypes::Add<LoseDrawController>("LoseDrawController");

    ComponentTypes::Add<RunOrDraw>("RunOrDraw");
    ComponentTypes::Add<MiniGameRunController>("MiniGameRunController");
    ComponentTypes::Add<TopbarMinigameRun>("TopbarMinigameRun");
    ComponentTypes::Add<CusMinigameRun>("CusMinigameRun");
    ComponentTypes::Add<SpawnItemMinigameRun>("SpawnItemMinigameRun");
    ComponentTypes::Add<ItemSpawn>("ItemSpawn");
    ComponentTypes::Add<ItemEndGame>("ItemEndGame");
    ComponentTypes::Add<RoadRow>("RoadRow");
    ComponentTypes::Add<MoveCusMinigame>("MoveCusMinigame");
    ComponentTypes::Add<NextMinigameRun>("NextMinigameRun");
    ComponentTypes::Add<LoseMinigameRun>("LoseMinigameRun");
}
