#pragma once

#include "server/APIServerManager.h"
#include "services/ByteBrewTracking.h"

// A request of a live event, reported with how it ended.
class EventRequest
{
public:
    // `answered` says whether the server did what it was asked.
    template <class Result = APIResultBase>
    static void Send(const std::string& name, const APIBase& request,
                     std::type_identity_t<std::function<bool(const Result& result)>> answered,
                     std::function<void()> failed = {})
    {
        ByteBrewTracking::TrackConnectServer(name, State_ConnectServer::StartConnect);
        const auto done = [name, answered = std::move(answered)](const Result& result)
        {
            if (answered(result))
                ByteBrewTracking::TrackConnectServer(name, State_ConnectServer::Connected);
        };
        const auto lost = [name, failed = std::move(failed)](int, const std::string&)
        {
            ByteBrewTracking::TrackConnectServer(name, State_ConnectServer::ConnectError);
            if (failed)
                failed();
        };
        APIServerManager::SendPostAPI<Result>(request, done, lost);
    }
};
