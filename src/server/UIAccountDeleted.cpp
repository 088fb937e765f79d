#include "server/UIAccountDeleted.h"

#include "app/App.h"
#include "foundation/AudioManager.h"
#include "server/APIServerManager.h"

void UIAccountDeleted::InitButtonEvents()
{
    On(btnQuit, &UIAccountDeleted::OnClickButtonQuit);
    On(btnNewGame, &UIAccountDeleted::OnClickNewGame);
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
