#include "services/Analytics.h"

#include "core/World.h"

namespace
{
Analytics::Sink sink;
}

void Analytics::SendTo(Sink newSink)
{
    sink = std::move(newSink);
}

void Analytics::Send(const std::string& event, const Parameters& parameters)
{
    if (sink)
        World::Guard([&] { sink(event, parameters); }); // a report never changes the game
}
