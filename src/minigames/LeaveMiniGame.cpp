#include "minigames/LeaveMiniGame.h"

#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "popups/UIController.h"

void LeaveMiniGame::ToMap()
{
    AudioManager::UnPauseAllMusic(false); // a lost game had silenced it
    GameSetting::GetCurrentSceneMap();
    GameSetting::STATE_GAME = StateGame::None; // until the map says that it is there
    UIController::CreatLoadingScene(GameSetting::CurrentSceneMap);
}
