/*
 * Speaks Socket.IO over a WebSocket, driven by Update. Arriving packets go from Update through
 * Read to Begin or ReadMessage, and events on through ReadEvent to the listeners that Tell calls.
 * Open starts a try and Lose ends it; Update opens the next after the delay, unless the server has
 * dismissed this client. Each packet moves the deadline silentUntil, and passing it counts as a
 * loss.
 */
#include "net/SocketIo.h"

#include "core/Clocks.h"
#include "core/Log.h"
#include "core/World.h"

#include <nlohmann/json.hpp>

namespace
{
// A packet begins with its kind; a message goes on with a kind of its own.
enum Packet : char
{
    kOpen = '0',
    kClose = '1',
    kPing = '2',
    kPong = '3',
    kMessage = '4'
};
enum Message : char
{
    kConnect = '0',
    kDisconnect = '1',
    kEvent = '2',
    kRefused = '4'
};

constexpr std::chrono::seconds kHandshake{20}; // until the server has to have said the first thing
constexpr std::chrono::milliseconds kLeastPatience{1000}, kMostPatience{600'000}; // with its pings, whatever it wants

struct Handshake
{
    int pingInterval = 25000, pingTimeout = 20000; // milliseconds
};
FIELDS(Handshake, pingInterval, pingTimeout)

std::string Begun(char packet, char message)
{
    return {packet, message};
}
}

SocketIo::SocketIo(std::string url, double reconnectionDelay) : url(std::move(url)), delay(reconnectionDelay)
{
    Open();
}

void SocketIo::Open()
{
    wire.emplace(url + (url.find('?') == std::string::npos ? "?" : "&") + "EIO=4&transport=websocket");
    patience = kHandshake;
    silentUntil = Clock::now() + patience;
}

// Destroys the wire, so callers must not use it afterwards. The flag wasLost stays set until a
// connection stands again, so failed tries in a row tell "reconnecting" only once.
void SocketIo::Lose()
{
    wire.reset();
    isConnected = false;
    nextTry = Clocks::Real() + delay;
    if (!std::exchange(wasLost, true) && !isDismissed)
        Tell("reconnecting");
}

void SocketIo::Update()
{
    if (!wire)
    {
        if (!isDismissed && Clocks::Real() >= nextTry)
            Open();
        return;
    }
    WebSocket::MoveAll();
    // What came before the end still counts.
    for (const std::string& packet : wire->Take())
    {
        silentUntil = Clock::now() + patience;
        Read(packet);
        // Reading may have lost the wire. The loop runs over a list that was taken out of it, but
        // the remaining packets belong to an ended connection.
        if (!wire)
            return;
    }
    if (wire->Now() == WebSocket::State::Closed || Clock::now() > silentUntil)
        Lose();
}

// Event "hello" with the argument "Ann" travels as 42["hello","Ann"].
void SocketIo::Emit(const std::string& event, const Arguments& arguments)
{
    if (!isConnected)
        return;
    Arguments values{Json(event)};
    values.insert(values.end(), arguments.begin(), arguments.end());
    wire->Send(Begun(kMessage, kEvent) + JsonSocketEncoder::Encode(values));
}

void SocketIo::Read(const std::string& packet)
{
    if (packet.empty())
        return;
    const std::string_view rest = std::string_view(packet).substr(1);
    switch (packet.front())
    {
    case kOpen:
        return Begin(rest);
    case kClose:
        return Lose();
    case kPing:
        return wire->Send(std::string(1, kPong) + std::string(rest));
    case kMessage:
        return ReadMessage(rest);
    default:
        return;
    }
}

// Without an agreement the defaults hold: 25000 + 20000 ms give 45 seconds of patience. The clamp
// keeps the server's own numbers between 1 second and 10 minutes.
void SocketIo::Begin(std::string_view handshake)
{
    Handshake agreed;
    try
    {
        FromJson(ParseJson(handshake), agreed);
    }
    catch (const BadValue& error)
    {
        Log::Warning("a Socket.IO server begins with " + std::string(error.what()));
    }
    const auto wanted = std::chrono::milliseconds(agreed.pingInterval) + std::chrono::milliseconds(agreed.pingTimeout);
    patience = std::clamp(wanted, kLeastPatience, kMostPatience);
    silentUntil = Clock::now() + patience;
    // Only asks to join; isConnected waits until the server answers with the same kind of message.
    wire->Send(Begun(kMessage, kConnect));
}

// A refusal loses the connection but leaves later tries possible, while a disconnect ends them.
// isDismissed must be set before Lose, which otherwise would announce a reconnection.
void SocketIo::ReadMessage(std::string_view message)
{
    const char kind = message.empty() ? '\0' : message.front();
    if (kind == kEvent)
        return ReadEvent(message.substr(1));
    if (kind == kConnect)
    {
        isConnected = true;
        if (std::exchange(wasLost, false))
            Tell("reconnect");
        return Tell("connect");
    }
    isDismissed |= kind == kDisconnect; // on purpose, so coming back would only begin it anew
    if (kind == kDisconnect || kind == kRefused)
        Lose();
}

// Decoding starts at the first bracket, so 17["a",1] is read as ["a",1]. Without a bracket the
// minimum keeps substr within its range and leaves an empty text.
void SocketIo::ReadEvent(std::string_view message)
{
    try
    {
        // A number before the values asks for a receipt, which nobody here gives.
        Arguments values = JsonSocketEncoder::Decode(message.substr(std::min(message.find('['), message.size())));
        if (values.empty() || !values.front().is_string())
            return;
        const auto name = values.front().get<std::string>();
        values.erase(values.begin());
        Tell(name, values);
    }
    catch (const BadValue& error)
    {
        Log::Warning("an event of a Socket.IO server can't be read: " + std::string(error.what()));
    }
}

void SocketIo::Tell(const std::string& event, const Arguments& arguments)
{
    const auto heard = listeners.find(event);
    if (heard == listeners.end())
        return;
    // A listener may call On or Off for this event; the copy keeps the loop valid, and such a
    // change counts from the next event.
    const auto calls = heard->second; // which may change the list
    for (const WhenHeard& call : calls)
        World::Guard([&] { call(arguments); });
}
