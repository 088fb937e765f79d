#pragma once

#include "server/APIBase.h"
#include "server/APIResultBase.h"

#include <functional>

// The way to the game server.
class APIServerManager final
{
public:
    using WhenDone = std::function<void(const APIResultBase& result)>;
    using WhenFailed = std::function<void(int code, const std::string& error)>; // code 0: no answer came

    // The answer never comes within this call.
    static void SendPostAPI(const APIBase& apiBase, WhenDone onSuccess, WhenFailed onFailed = {});
};
