/*
 * Announces a new map and starts its music, but only if someone listens.
 */
#include "map/WorldmapController.h"

#include "foundation/AudioManager.h"

void WorldmapController::RaiseMapChangeEvent(int mapId)
{
    if (!onMapChangeEvent.HasListeners())
        return;
    onMapChangeEvent.Raise(mapId);
    AudioManager::PlayMusicMap();
}
