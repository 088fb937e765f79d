#pragma once

#include "../server/RunningServer.h"
#include "Mate.h"
#include "foundation/APIConstants.h"
#include "social/ChatController.h"
#include "social/SocialDataManager.h"
#include "social/SocialManager.h"

// A test of teams and chat: the game on the map, far enough for teams, and others who play on the same server.
class RunningSocial : public RunningServer
{
protected:
    RunningSocial()
    {
        APIConstants::API_SOCKET_URL = server.ChatAddress();
        server.SettleOften();
        HireAll();
        SetLevel(40);
        DataManager::m_DataCurrency().CurrentGem(200);
        LogIn();
        Play(4); // what the map greets with
        Interface().ClearAllPopWindows();
    }

    void OpenHub()
    {
        game.Tap("btnSocial");
        Play(1);
    }
    void OpenTab(const char* tab)
    {
        game.Tap(tab);
        Play(1);
    }
    static SocialDataManager& Known() { return *SocialDataManager::Instance; }
    static int Me() { return DataLoginUtils::SyncUserId(); }
};
