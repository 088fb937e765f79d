#include "server/UIAccountDeleted.h"

#include "app/App.h"
#include "data/DataLoginUtils.h"
#include "foundation/AudioManager.h"
#include "server/APIServerManager.h"

void UIAccountDeleted::InitButtonEvents()
{
    On(btnQuit, &UIAccountDeleted::OnClickButtonQuit);
    On(btnNewGame, &UIAccountDeleted::OnClickNewGame);
    earlier->Active(DataLoginUtils::HasEarlierGame() == 1);
}

void UIAccountDeleted::OnClickButtonQuit()
{
    AudioManager::PlaySoundClickBtn();
    App::Quit();
}

void UIAccountDeleted::OnClickNewGame()
{
    AudioManager::PlaySoundClickBtn();
    APIServerManager::NewGame();
}
