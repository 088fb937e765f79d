/*
 * Resolves a host name on a detached thread, which shares the answer with the HostLookup and may
 * outlive it. The address is written before done is set, so Address must wait until IsDone says
 * yes.
 */
#include "net/HostLookup.h"

#include <atomic>
#include <netdb.h>
#include <sys/socket.h>
#include <thread>

struct HostLookup::Answer
{
    std::atomic<bool> done = false;
    std::string address;
};

namespace
{
std::string FindAddress(const std::string& host)
{
    addrinfo wanted{};
    wanted.ai_socktype = SOCK_STREAM;
    addrinfo* found = nullptr;
    if (getaddrinfo(host.c_str(), nullptr, &wanted, &found) != 0)
        return {};
    const std::unique_ptr<addrinfo, decltype(&freeaddrinfo)> first(found, freeaddrinfo);
    char text[NI_MAXHOST] = {};
    getnameinfo(first->ai_addr, first->ai_addrlen, text, sizeof text, nullptr, 0, NI_NUMERICHOST);
    return text;
}
}

HostLookup::HostLookup(const std::string& host) : answer(std::make_shared<Answer>())
{
    // Digits and dots, or a colon as in IPv6, need no lookup. An empty host ends here too, with an
    // empty address.
    if (host.find_first_not_of("0123456789.") == std::string::npos || host.find(':') != std::string::npos)
    {
        answer->address = host; // is one already
        answer->done = true;
        return;
    }
    const auto ask = [host, answer = answer]
    {
        answer->address = FindAddress(host);
        answer->done = true;
    };
    std::thread(ask).detach();
}

bool HostLookup::IsDone() const
{
    return answer->done;
}

std::string HostLookup::Address() const
{
    return answer->address;
}
