#pragma once

#include "server/APIBase.h"
#include "server/APIResultBase.h"

#include <functional>

enum class SERVER_TYPE
{
    Dev,
    Live
};

// The way to the game server.
class APIServerManager final
{
public:
    static inline SERVER_TYPE type_server = SERVER_TYPE::Live;
    static inline int CountLevelShowFaceBook = 0; // levels won without a social login since it was last offered

    using WhenDone = std::function<void(const APIResultBase& result)>;
    using WhenFailed = std::function<void(int code, const std::string& error)>; // code 0: no answer came

    // The answer never comes within this call.
    static void SendPostAPI(const APIBase& apiBase, WhenDone onSuccess, WhenFailed onFailed = {});
};
