/*
 * Loads the tables of the small games and registers their row types by name. Each LoadLocalCfg
 * asks for rows of its own type under TABLE_NAME and returns them wrapped in its table, while
 * RegisterMiniGamesTables ties each name to KeyedRows of one row type.
 */
#include "minigames/RegisterMiniGames.h"

#include "foundation/TableTypes.h"
#include "map/TableGamePullPin.h"
#include "minigames/TableGameDraw.h"
#include "minigames/TableGameMinigameEndLess.h"
#include "minigames/TableItemMiniGame.h"
#include "minigames/TableItemMiniGameRun.h"
#include "minigames/care/TableMiniGamePoints.h"

TableGameDraw TableGameDraw::LoadLocalCfg()
{
    return {TableFiles::Rows<ItemGameDraw>(TABLE_NAME)};
}

TableGameMinigameEndLess TableGameMinigameEndLess::LoadLocalCfg()
{
    return {TableFiles::Rows<ItemGameEndLess>(TABLE_NAME)};
}

TableGamePullPin TableGamePullPin::LoadLocalCfg()
{
    return {TableFiles::Rows<ItemGamePullPin>(TABLE_NAME)};
}

TableItemMiniGame TableItemMiniGame::LoadLocalCfg()
{
    return {TableFiles::Rows<ItemMiniGameData>(TABLE_NAME)};
}

TableItemMiniGameRun TableItemMiniGameRun::LoadLocalCfg()
{
    return {TableFiles::Rows<ItemMiniGameRun>(TABLE_NAME)};
}

// The compiler can't check that a name and a row type belong together, so change the two as a
// pair.
void RegisterMiniGamesTables()
{
    TableTypes::Add<KeyedRows<ItemGamePullPin>>("Minigame_PullPin");
    TableTypes::Add<KeyedRows<ItemMiniGameData>>("MiniGame");
    TableTypes::Add<KeyedRows<ItemGameDraw>>("MiniGameDraw");
    TableTypes::Add<KeyedRows<ItemGameEndLess>>("MinigameEndlessItem");
    TableTypes::Add<KeyedRows<ItemMiniGameRun>>("MiniGameRun");
    TableTypes::Add<KeyedRows<TapPointRow>>("MiniGamePoints");
}
