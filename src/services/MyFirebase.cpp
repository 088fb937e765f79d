/*
 * Counts the starts of the game, takes over the remote test switch and passes events to one
 * replaceable receiver.
 */
#include "services/MyFirebase.h"

#include "foundation/GameSetting.h"
#include "services/Analytics.h"
#include "services/RemoteConfiguration.h"

namespace
{
MyFirebase::Sink taker;
}

void MyFirebase::Start()
{
    Analytics::Send("StartInitFirebase");
    constexpr SavedInt kSession{"SESSION_COUNT", 1};
    // A start that reads 4 reports 4 and leaves 5 for the next one.
    const int session = kSession();
    SetUserProperty(kSession.key, std::to_string(session));
    kSession(session + 1);
    // The present value is the fallback if there is no remote one.
    GameSetting::AB_Test = RemoteConfiguration::Get("AB_TEST", GameSetting::AB_Test);
    Analytics::Send("EndInitFirebase");
}

void MyFirebase::SendTo(Sink sink)
{
    taker = std::move(sink);
}

void MyFirebase::TrackEvent(const std::string& event, const Parameters& parameters)
{
    // Events sent before a receiver is set are dropped, not kept for later.
    if (taker)
        taker(event, parameters);
}
