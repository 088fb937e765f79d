/*
 * A routine looks at the network link once a second and decides whether to fetch the known page.
 * The answer arrives later through a callback and sets the status, which listeners hear of only
 * when it changes. Once verified, the page isn't fetched again until the link has dropped.
 */
#include "foundation/InternetReachabilityVerifier.h"

#include "core/Callbacks.h"
#include "core/Clocks.h"
#include "net/NetworkLink.h"

void InternetReachabilityVerifier::OnEnable()
{
    StartRoutine(Watch());
}

Routine InternetReachabilityVerifier::Watch()
{
    for (;;)
    {
        if (!NetworkLink::IsUp())
            SetStatus(Status::Offline);
        else if (page.empty())
            SetStatus(Status::PendingVerification);
        else if (status == Status::Offline || (status != Status::NetVerified && Clocks::Real() >= nextTry))
            Verify();
        co_await RealSeconds{1};
    }
}

void InternetReachabilityVerifier::Verify()
{
    constexpr float kTimeout = 10;
    // Covers the whole request, 10 + 15 = 25 seconds by default, so Watch starts no second one
    // while this is pending; the answer then sets a new wait of 15.
    nextTry = Clocks::Real() + kTimeout + retryDelay;
    SetStatus(Status::PendingVerification);
    Http::Send(Ref(this), {.url = page, .timeout = kTimeout},
               [this](const HttpAnswer& answer)
               {
                   nextTry = Clocks::Real() + retryDelay;
                   // The link dropped while the page was on its way, so this answer no longer
                   // counts.
                   if (status == Status::Offline) // meanwhile
                       return;
                   const bool known = answer.text.find(expected) != std::string::npos;
                   SetStatus(!answer.Succeeded() ? Status::Error : known ? Status::NetVerified : Status::Mismatch);
               });
}

void InternetReachabilityVerifier::SetStatus(Status value)
{
    if (status == value)
        return;
    status = value;
    statusChanged.Raise(value);
}
