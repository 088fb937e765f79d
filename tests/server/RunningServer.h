#pragma once

#include "../map/RunningMap.h"
#include "GameServer.h"
#include "data/DataLoginUtils.h"
#include "net/NetworkLink.h"
#include "server/APIServerManager.h"
#include "server/SaveUpload.h"
#include "server/ServerLogin.h"

// A test of the game with a game server, on the map and logged in unless it says otherwise.
class RunningServer : public RunningMap
{
protected:
    RunningServer()
    {
        NetworkLink::SetByHand(true);
        APIServerManager::Instance->ENABLE = true;
        APIServerManager::SERVER_API_BASE_URL = server.address;
    }

    void LogIn()
    {
        OpenMap();
        APIServerManager::Begin();
        Play(1);
    }

    GameServer server;
};
