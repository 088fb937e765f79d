#include "social/TeamServer.h"

#include "foundation/GameUtils.h"
#include "map/MapController.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "services/ByteBrewTracking.h"

void TeamServer::Cover()
{
    constexpr float kLongest = 20; // seconds
    ++underWay;
    if (!MapController::IsLeft()) // a late answer may ask for more
        UIController::InitUILoading(kLongest);
}

// The last answer takes it away.
void TeamServer::Uncover()
{
    if (--underWay == 0)
        UIController::DestroyLoading();
}

bool TeamServer::Begin(const char* name)
{
    if (!GameUtils::CheckHasInternet())
    {
        UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
        return false;
    }
    ByteBrewTracking::TrackConnectServer(name, State_ConnectServer::StartConnect);
    Cover();
    return true;
}

void TeamServer::End(const char* name)
{
    Uncover();
    ByteBrewTracking::TrackConnectServer(name, State_ConnectServer::Connected);
}

void TeamServer::Fail(const char* name)
{
    Uncover();
    ByteBrewTracking::TrackConnectServer(name, State_ConnectServer::ConnectError);
    Say(WARNING_TYPE::SERVER_ERROR);
}

void TeamServer::Say(WARNING_TYPE problem)
{
    if (!MapController::IsLeft())
        UIController::ShowWarning(problem);
}

void TeamServer::SayRefusal()
{
    Say(WARNING_TYPE::WARNING_SOCKET);
}
