#include "minigames/LeaveMiniGame.h"

#include "foundation/GameSetting.h"
#include "popups/UIController.h"

void LeaveMiniGame::ToMap()
{
    GameSetting::GetCurrentSceneMap();
    GameSetting::STATE_GAME = StateGame::None; // until the map says that it is there
    UIController::CreatLoadingScene(GameSetting::CurrentSceneMap);
}
