#include "map/MapController.h"

#include "app/StartLog.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "map/TopbarManager.h"
#include "startup/services/ByteBrewTracking.h"

void MapController::OnCreate()
{
    GameSetting::STATE_GAME = StateGame::MAP;
}

void MapController::OnFirstFrame()
{
    TopbarManager::Instance->ShowTopbarMap(1);
    AudioManager::PlayMusicMap();
    if (!std::exchange(ByteBrewTracking::isStartGame, false))
        return;
    StartLog::Done("the way to the map");
    ByteBrewTracking::TrackTimeOpenGameToMap();
}
