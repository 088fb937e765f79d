#pragma once

#include "RealServer.h"

#include <map>
#include <string>

// The game server of tools/server, on a free port and with a folder of its own. From its making on it answers every
// request of the game, each in the next frame and at the game's own time, however slow the machine is.
//
//     GameServer server;
//     server.Fault("user_sync_data", "lost"); // see tools/server/faults.js
class GameServer : public RealServer
{
public:
    GameServer();
    ~GameServer();
    GameServer(const GameServer&) = delete;

    // Past the game, from this device or another one; the answer's text.
    std::string Ask(const std::string& protocol, std::vector<std::pair<std::string, std::string>> form,
                    const std::string& device = "");
    void Fault(const std::string& protocol, const std::string& kind, int times = 1);

    void Delay(const std::string& protocol, double seconds) { delays[protocol] = seconds; } // of the next answer

    // What the game has asked, and the whole seconds from each request of a kind to the next.
    struct Request
    {
        double time; // on the real clock
        std::vector<std::pair<std::string, std::string>> form;
    };
    std::map<std::string, std::vector<Request>> requests; // by protocol
    std::vector<int> Waits(const std::string& protocol) const;

    // The chat's address, and a wait until it has heard and answered all that was said before.
    std::string ChatAddress() const { return Root() + "socket.io/"; }
    void Settle() const;
    void SettleOften() const; // by itself, from now on

    // What it keeps of a player; empty when it knows none.
    std::string Player(int id) const;

    void Serve(); // from now on, in place of another network

private:
    std::string Root() const { return address.substr(0, address.rfind("apix")); }
    HttpAnswer Answer(const HttpRequest& request);

    std::map<std::string, double> delays;
};
