/*
 * Looks through the system's network interfaces for one that is up, running, not loopback and has
 * an IPv4 or IPv6 address, unless a value set by hand decides.
 */
#include "net/NetworkLink.h"

#include <ifaddrs.h>
#include <memory>
#include <net/if.h>
#include <optional>

namespace
{
std::optional<bool> byHand;

bool LeadsOut(const ifaddrs& link)
{
    const bool runs = (link.ifa_flags & IFF_UP) && (link.ifa_flags & IFF_RUNNING);
    // An interface may come without an address, so the pointer is checked first.
    const int family = link.ifa_addr ? link.ifa_addr->sa_family : AF_UNSPEC;
    return runs && !(link.ifa_flags & IFF_LOOPBACK) && (family == AF_INET || family == AF_INET6);
}
}

bool NetworkLink::IsUp()
{
    if (byHand)
        return *byHand;
    ifaddrs* first = nullptr;
    if (getifaddrs(&first) != 0)
        return false;
    const std::unique_ptr<ifaddrs, decltype(&freeifaddrs)> links(first, freeifaddrs);
    for (const ifaddrs* link = first; link; link = link->ifa_next)
        if (LeadsOut(*link))
            return true;
    return false;
}

void NetworkLink::SetByHand(bool up)
{
    byHand = up;
}
