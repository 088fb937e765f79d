/*
 * Rebuilds the strip of scenes from the table each time the window is enabled, one entry for each
 * row. SetUI reads the player's level and the won flags, so opening the window again brings the
 * entries up to date.
 */
#include "minigames/MiniGameLevel.h"

#include "foundation/GameConfigManager.h"
#include "minigames/ItemMiniGameLevel.h"
#include "minigames/TableItemMiniGame.h"
#include "popups/UIController.h"
#include "scene/Templates.h"

void MiniGameLevel::Open()
{
    UIController::Instance->OpenPopupWindows(kPath);
}

void MiniGameLevel::OnEnable()
{
    PopWindowsBase::OnEnable();
    InitItem();
}

void MiniGameLevel::InitItem()
{
    viewPort->DestroyChildren();
    lstItemLevel.clear();
    for (const ItemMiniGameData& row : GameConfigManager::Instance->tableLevelMinigame.datas)
    {
        lstItemLevel.push_back(Templates::Create(itemlevel.name, viewPort)->Get<ItemMiniGameLevel>());
        lstItemLevel.back()->SetUI(row);
    }
}
