#pragma once

#include <memory>
#include <string>
#include <vector>

// A connection that carries texts both ways. It moves beside the game, once a frame, and nothing here ever waits.
class WebSocket
{
public:
    enum class State
    {
        Connecting,
        Open,
        Closed // for good: a new try is a new object
    };

    explicit WebSocket(const std::string& url); // ws, wss, http or https
    ~WebSocket();
    WebSocket(const WebSocket&) = delete;

    State Now() const;
    void Send(std::string text);     // what is sent too early follows once it is open
    std::vector<std::string> Take(); // what has come since the last call, also before it was closed

    static void MoveAll(); // sends and receives whatever is ready

    struct Link;

private:
    std::unique_ptr<Link> link;
};
