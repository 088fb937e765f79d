#pragma once

#include "net/Http.h"

#include <filesystem>
#include <sys/types.h>

// Answers a request from a real server while the game's clock, which it gets told, stands still.
HttpAnswer AskRealServer(const HttpRequest& request);

// From now on the server that WARDVALE_SERVER names answers the game's requests; without one nothing changes.
void GoOnline();

// The game server of tools/server in a process of its own. Its folder goes with it.
class RealServer
{
public:
    RealServer();
    ~RealServer();
    RealServer(const RealServer&) = delete;
    RealServer& operator=(const RealServer&) = delete;

    std::string address; // "http://127.0.0.1:…/apix/"

    void Start(); // again, at the same address
    void Kill();  // at once, as in a power cut

protected:
    const std::filesystem::path folder;

private:
    int port = 0; // a free one at first
    pid_t process = 0;
};
