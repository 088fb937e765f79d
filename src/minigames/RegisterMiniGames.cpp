/*
 * Makes the small games known to the program: their tables, their component types by name, a
 * handler for the back key and entries in the showcase. RegisterMiniGames only registers;
 * PausePins and the showcase's lambdas run later and work on the instances and settings of that
 * moment. A new component of these games needs its own line here to be found by its name.
 */
#include "minigames/RegisterMiniGames.h"

#include "foundation/ConnectDB.h"
#include "foundation/GameSetting.h"
#include "minigames/ItemPullPin.h"
#include "minigames/MoveLuckyMini.h"
#include "minigames/PullPinGameController.h"
#include "minigames/SelectMiniGameController.h"
#include "minigames/UIGameLosePullPin.h"
#include "minigames/UIGameWinPullPin.h"
#include "minigames/UIInfoMinigame.h"
#include "minigames/UIPullPinGamePlay.h"
#include "minigames/UIPullPinRestart.h"
#include "minigames/UIQuitMinigame.h"
#include "minigames/WinMiniGameController.h"
#include "minigames/pins/PullPinCrossbar.h"
#include "minigames/pins/PullPinGamePlay.h"
#include "minigames/pins/PullPinGamePlayType2.h"
#include "minigames/pins/PullPinItem.h"
#include "minigames/pins/PullPinMode.h"
#include "minigames/pins/PullPinTNT.h"
#include "popups/BackKey.h"
#include "popups/Showcase.h"
#include "popups/UIController.h"
namespace
{
constexpr int kRows = 34; // as many as the table may have

// In the game of pins it pauses and resumes.
bool PausePins()
{
    // False means that the key isn't for this game, true that it has been dealt with, even if
    // nothing changed.
    const auto game = PullPinGameController::Instance;
    if (!game || GameSetting::STATE_GAME == StateGame::GAMEPLAY)
        return false;
    // Uses up the key once an end screen is there, so that no pause opens over it.
    if (WinMiniGameController::Instance || UIGameWinPullPin::Instance || UIGameLosePullPin::Instance)
        return true;
    // An open question is closed before a new pause is considered; that way the same key pauses
    // and resumes.
    if (UIQuitMinigame::Instance)
        UIQuitMinigame::Instance->OnClickBtnClose();
    else if (UIPullPinRestart::Instance)
        UIPullPinRestart::Instance->OnClickBtnClose();
    else if (game->CanPause())
        game->Pause();
    return true;
}

// A level of the scene "MiniGame", by its row; boards of the ward also as they are in the park.
void ShowLevel(int row, bool isInPark)
{
    // Loaded first, so that the load can't overwrite the change to StateOnOff below. CreateBoard
    // takes a nonzero value as the park, while CreateScene doesn't read it.
    ConnectDB::LoadInfoMiniGamePullPin(row);
    if (isInPark)
        GameSetting::StateOnOff = 1;
    UIController::InitMiniGameLevel();
}
}

void RegisterMiniGames()
{
    RegisterMiniGamesTables();
    RegisterSmallGames();
    ComponentTypes::Add<SelectMiniGameController>("SelectMiniGameController");
    ComponentTypes::Add<ItemPullPin>("ItemPullPin");
    ComponentTypes::Add<UIInfoMinigame>("UIInfoMinigame");
    ComponentTypes::Add<PullPinGameController>("PullPinGameController");
    ComponentTypes::Add<UIPullPinGamePlay>("UIPullPinGamePlay");
    ComponentTypes::Add<UIPullPinRestart>("UIPullPinRestart");
    ComponentTypes::Add<UIGameLosePullPin>("UIGameLosePullPin");
    ComponentTypes::Add<UIGameWinPullPin>("UIGameWinPullPin");
    ComponentTypes::Add<ItemLuckyMini>("ItemLuckyMini");
    ComponentTypes::Add<MoveLuckyMini>("MoveLuckyMini");
    ComponentTypes::Add<PullPinGamePlay>("PullPinGamePlay");
    ComponentTypes::Add<PullPinGamePlayType2>("PullPinGamePlayType2");
    ComponentTypes::Add<PullPinMode>("PullPinMode");
    ComponentTypes::Add<PullPinCrossbar>("PullPinCrossbar");
    ComponentTypes::Add<PullPinItem>("PullPinItem");
    ComponentTypes::Add<PullPinTNT>("PullPinTNT");
    BackKey::Add(PausePins);
    // Adds 68 entries, from Game1 and ParkGame1 to Game34 and ParkGame34. The lambdas copy row,
    // because the loop's variable is gone when an entry is opened.
    for (int row = 1; row <= kRows; ++row)
    {
        Showcase::Add("Game" + std::to_string(row), [row] { ShowLevel(row, false); });
        Showcase::Add("ParkGame" + std::to_string(row), [row] { ShowLevel(row, true); });
    }
}
