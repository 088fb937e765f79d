#pragma once

#include "ContentServer.h"
#include "Newcomer.h"
#include "RealServer.h"

// The makers of the game, at one moment of a year: everything that can come from a server has a new version, and gets
// yet another one while somebody looks at it.
class Publisher
{
public:
    Publisher(const std::filesystem::path& folder, int edition);

    // He opens what shows such content, taps round in it once it was exchanged, and comes back to the map. Says how
    // many screens it was.
    int ShowRound(TestGame& game, Newcomer& player);

private:
    void PublishEvents();
    void ExchangeAll();

    const std::filesystem::path folder;
    std::string version;
    ContentServer server;
};
