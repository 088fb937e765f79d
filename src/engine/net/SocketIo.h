#pragma once

#include "net/JsonSocketEncoder.h"
#include "net/WebSocket.h"

#include <chrono>
#include <functional>
#include <map>
#include <optional>

// A connection to a Socket.IO server (protocol 5), which carries named events both ways. Lost, it comes back by itself.
//
//     SocketIo socket("https://…/socket.io/");
//     socket.On("connect", [&](const auto&) { socket.Emit("hello", {"Ann"}); });
//
// The connection itself tells "connect" each time it stands, "reconnecting" before the first new try after a loss, and
// "reconnect" once one has worked.
class SocketIo
{
public:
    using Arguments = std::vector<Json>;
    using WhenHeard = std::function<void(const Arguments& arguments)>;

    explicit SocketIo(std::string url, double reconnectionDelay = 2); // seconds

    void On(const std::string& event, WhenHeard heard) { listeners[event].push_back(std::move(heard)); }
    void Off(const std::string& event) { listeners.erase(event); }
    void OffAll() { listeners.clear(); }

    // Goes nowhere while there is no connection: whoever has to know asks first.
    void Emit(const std::string& event, const Arguments& arguments);
    bool IsConnected() const { return isConnected; }

    void Update(); // each frame

private:
    using Clock = std::chrono::steady_clock;

    void Open();
    void Lose();
    void Read(const std::string& packet);
    void Begin(std::string_view handshake);
    void ReadMessage(std::string_view message);
    void ReadEvent(std::string_view message);
    void Tell(const std::string& event, const Arguments& arguments = {});

    const std::string url;
    const double delay;
    std::map<std::string, std::vector<WhenHeard>> listeners;
    std::optional<WebSocket> wire;
    double nextTry = 0; // on the real clock
    bool isConnected = false, wasLost = false, isDismissed = false;
    // The server's pings keep to the real world's time, which a test's clock doesn't.
    Clock::duration patience{};
    Clock::time_point silentUntil;
};
