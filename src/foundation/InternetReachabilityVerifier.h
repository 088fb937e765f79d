#pragma once

#include "core/Component.h"
#include "foundation/Event.h"
#include "net/Http.h"

// Finds out whether there is a way into the internet, not just a network: it fetches a page that it knows.
class InternetReachabilityVerifier final : public Component
{
public:
    enum class Status
    {
        Offline,
        PendingVerification,
        Error,    // the page didn't come
        Mismatch, // another one came in its place, as in hotels
        NetVerified
    };

    std::string page;      // empty: nothing is asked, and any network will do
    std::string expected;  // what the page must hold
    float retryDelay = 15; // seconds

    Event<Status> statusChanged;

    Status GetStatus() const { return status; }

    void OnEnable() override;

private:
    Routine Watch();
    void Verify();
    void SetStatus(Status value);

    Status status = Status::Offline;
    double nextTry = 0; // on the real clock
};
FIELDS(InternetReachabilityVerifier, page, expected, retryDelay)
