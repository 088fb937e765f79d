/*
 * Runs WebSocket connections on one libwebsockets context, which a shared Hub owns. A Link waits
 * for its host lookup, then Connect hands it to the library. MoveAll advances the links and
 * services the context once; meanwhile the library calls Hear, which finds the Link through the
 * wire's user data. Outgoing texts wait in outbox until the wire is writable, and whole incoming
 * ones in inbox until Take. Whichever of Link and wire ends first cuts the tie to the other.
 */
#include "net/WebSocket.h"

#include "core/Log.h"
#include "net/HostLookup.h"

#include <deque>
#include <libwebsockets.h>
#include <optional>

namespace
{
constexpr std::size_t kLargestText = 20'000'000; // bytes; a server that sends more is cut off
constexpr unsigned kAtOnce = 64 * 1024;          // bytes taken in each frame

struct Address
{
    bool isSafe = false;
    std::string host, path = "/";
    int port = 80;
};

Address ReadUrl(const std::string& url)
{
    Address address;
    const auto scheme = url.find("://");
    const std::string name = url.substr(0, scheme);
    address.isSafe = name == "https" || name == "wss";
    address.port = address.isSafe ? 443 : 80;
    if (scheme == std::string::npos || (!address.isSafe && name != "http" && name != "ws"))
        return address; // without a host, which can't be reached
    const std::size_t begin = scheme + 3, end = std::min(url.find_first_of("/?", begin), url.size());
    if (end < url.size())
        address.path = (url[end] == '?' ? "/" : "") + url.substr(end);
    address.host = url.substr(begin, end - begin);
    const auto colon = address.host.rfind(':');
    // A colon with a bracket after it is part of an IPv6 address: "[::1]" keeps its usual port,
    // while "[::1]:90" gets 90.
    if (colon != std::string::npos && address.host.find(']', colon) == std::string::npos)
    {
        address.port = std::atoi(address.host.c_str() + colon + 1);
        address.host.resize(colon);
    }
    if (address.host.starts_with('['))
        address.host = address.host.substr(1, address.host.size() - 2);
    return address;
}

int Hear(lws* wire, lws_callback_reasons reason, void* user, void* bytes, std::size_t size);

// What all connections share; it goes with the last of them.
struct Hub
{
    Hub()
    {
        lws_set_log_level(0, nullptr);
        lws_context_creation_info info{};
        info.port = CONTEXT_PORT_NO_LISTEN;
        info.protocols = protocols;
        info.options = LWS_SERVER_OPTION_DO_SSL_GLOBAL_INIT;
        info.http_proxy_address = ""; // else it takes one from the environment, even for this machine
        info.fd_limit_per_thread = 32;
        info.pt_serv_buf_size = kAtOnce;
        // With -1 the library leaves the user and group of the process alone.
        info.gid = info.uid = static_cast<decltype(info.uid)>(-1);
        context = lws_create_context(&info);
    }
    ~Hub()
    {
        if (context)
            lws_context_destroy(context);
    }
    Hub(const Hub&) = delete;

    // The empty second entry ends the list. The library goes on using this array, so it has to
    // live as long as the context.
    const lws_protocols protocols[2] = {{"text", Hear, 0, kAtOnce, 0, nullptr, 0}, {}};
    lws_context* context;
    std::vector<WebSocket::Link*> links;
};

// Weak, so that only the links keep the hub alive; the next connection after the last one makes a
// new hub.
std::weak_ptr<Hub> sharedHub;

std::shared_ptr<Hub> TheHub()
{
    auto hub = sharedHub.lock();
    if (!hub)
        sharedHub = hub = std::make_shared<Hub>();
    return hub;
}
}

struct WebSocket::Link
{
    explicit Link(const std::string& url) : address(ReadUrl(url)), lookup(address.host) { hub->links.push_back(this); }
    // A null wire was never begun or has already ended. Otherwise the user data is cleared first,
    // so that Hear ignores whatever the wire still reports, and the library is asked to close it
    // later instead of within this call. The hub, as the first member, is released last.
    ~Link()
    {
        std::erase(hub->links, this);
        if (!wire)
            return;
        lws_set_opaque_user_data(wire, nullptr);
        lws_set_timeout(wire, PENDING_TIMEOUT_USER_OK, LWS_TO_KILL_ASYNC);
    }
    Link(const Link&) = delete;

    void Connect();
    void Close()
    {
        state = State::Closed;
        wire = nullptr;
    }
    bool Receive(const char* bytes, std::size_t size);
    bool SendNext();

    const std::shared_ptr<Hub> hub = TheHub();
    const Address address;
    std::optional<HostLookup> lookup; // until it is answered
    lws* wire = nullptr;
    State state = State::Connecting;
    std::deque<std::string> outbox;
    std::vector<std::string> inbox;
    std::string partial; // of a text that is still coming
};

// Called on each move, it does nothing until the lookup is done. Resetting the lookup then ensures
// that there is only one attempt.
void WebSocket::Link::Connect()
{
    if (!lookup || !lookup->IsDone())
        return;
    const std::string numbers = lookup->Address();
    lookup.reset();
    if (numbers.empty() || !hub->context)
        return Close();
    // The port is named only when it isn't the scheme's own: "a.b:8080" for port 8080, but plain
    // "a.b" for 443 with TLS.
    const bool isUsual = address.port == (address.isSafe ? 443 : 80);
    const std::string host = address.host + (isUsual ? "" : ":" + std::to_string(address.port));
    lws_client_connect_info info{};
    info.context = hub->context;
    info.address = numbers.c_str();
    info.port = address.port;
    info.path = address.path.c_str();
    info.host = host.c_str(); // also what the certificate must be for
    info.ssl_connection = address.isSafe ? LCCSCF_USE_SSL : 0;
    info.alpn = "http/1.1";
    info.ietf_version_or_minus_one = -1;
    info.local_protocol_name = hub->protocols[0].name;
    info.opaque_user_data = this;
    // The library fills this in early, so callbacks that run before the call below returns already
    // find the wire set.
    info.pwsi = &wire;
    if (!lws_client_connect_via_info(&info))
        Close();
}

// The limit counts the whole text, not one piece: 20,000,000 bytes pass, one more hangs up. A text
// is complete only when its last fragment has no payload left to come, since a large frame arrives
// in several pieces.
bool WebSocket::Link::Receive(const char* bytes, std::size_t size)
{
    if (partial.size() + size > kLargestText)
        return false;
    partial.append(bytes, size);
    if (lws_is_final_fragment(wire) && lws_remaining_packet_payload(wire) == 0)
        inbox.push_back(std::exchange(partial, {}));
    return true;
}

// Writes a single text, because the library allows one write for each time the wire becomes
// writable. If more are waiting, it asks to be called again.
bool WebSocket::Link::SendNext()
{
    if (outbox.empty())
        return true;
    const std::size_t size = outbox.front().size();
    std::string room = std::string(LWS_PRE, '\0') + outbox.front(); // the library writes its header before the text
    outbox.pop_front();
    auto* const text = reinterpret_cast<unsigned char*>(room.data()) + LWS_PRE;
    if (lws_write(wire, text, size, LWS_WRITE_TEXT) < 0)
        return false;
    if (!outbox.empty())
        lws_callback_on_writable(wire);
    return true;
}

namespace
{
constexpr int kGoOn = 0, kHangUp = -1;

// Some callbacks come without a wire, and a wire whose Link is gone has no user data; both are
// passed over.
int Hear(lws* wire, lws_callback_reasons reason, void*, void* bytes, std::size_t size)
{
    auto* const link = wire ? static_cast<WebSocket::Link*>(lws_get_opaque_user_data(wire)) : nullptr;
    if (!link)
        return kGoOn;
    switch (reason)
    {
    case LWS_CALLBACK_CLIENT_ESTABLISHED:
        link->state = WebSocket::State::Open;
        // Gets the texts moving that were queued while the connection was being made.
        lws_callback_on_writable(wire);
        return kGoOn;
    case LWS_CALLBACK_CLIENT_RECEIVE:
        return link->Receive(static_cast<const char*>(bytes), size) ? kGoOn : kHangUp;
    case LWS_CALLBACK_CLIENT_WRITEABLE:
        return link->SendNext() ? kGoOn : kHangUp;
    case LWS_CALLBACK_CLIENT_CONNECTION_ERROR:
    case LWS_CALLBACK_CLIENT_CLOSED:
    case LWS_CALLBACK_WSI_DESTROY:
        // Several of these reasons can follow one another for the same wire. After the first, the
        // later ones find no link, and the link no longer holds a wire that is about to be freed.
        lws_set_opaque_user_data(wire, nullptr);
        link->Close();
        return kGoOn;
    default:
        return kGoOn;
    }
}
}

WebSocket::WebSocket(const std::string& url) : link(std::make_unique<Link>(url)) {}

// Stands here because unique_ptr needs the complete Link to delete it.
WebSocket::~WebSocket() = default;

WebSocket::State WebSocket::Now() const
{
    return link->state;
}

// Before the connection is open the text only queues; after it has closed, wire is null and the
// text stays unsent.
void WebSocket::Send(std::string text)
{
    link->outbox.push_back(std::move(text));
    if (link->state == State::Open)
        lws_callback_on_writable(link->wire);
}

std::vector<std::string> WebSocket::Take()
{
    return std::exchange(link->inbox, {});
}

void WebSocket::MoveAll()
{
    constexpr int kWithoutWaiting = -1;
    const auto hub = sharedHub.lock();
    if (!hub)
        return;
    // Connect may close a link but never adds or removes one, so the list stays valid during the
    // loop.
    for (Link* const link : hub->links)
        link->Connect();
    if (hub->context)
        lws_service(hub->context, kWithoutWaiting);
}
