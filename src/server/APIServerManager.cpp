#include "server/APIServerManager.h"

#include "core/World.h"
#include "foundation/NotBuilt.h"

void APIServerManager::SendPostAPI(const APIBase&, WhenDone, WhenFailed onFailed)
{
    NotBuilt("the game server");
    if (onFailed)
        World::HandOver([onFailed] { onFailed(0, "there is no game server yet"); });
}
