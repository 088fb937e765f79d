#pragma once

#include "life/Accountant.h"
#include "life/Life.h"
#include "life/Promises.h"
#include "life/Publisher.h"

#include <optional>

// One start of the game, until its player has enough, something is wrong, or it is killed.
class Session
{
public:
    Session(const Life::Plan& plan, LifeRecord& record, const std::filesystem::path& save);

    void Play();

private:
    void Look(); // each frame
    void KillInTime();
    bool HasEnough(); // for now, or for ever
    static bool HasGame();

    const Life::Plan& plan;
    LifeRecord& record;
    TestGame game;
    Witness witness;
    Accountant accountant;
    Promises promises;
    std::optional<Publisher> publisher;
    const Books books; // as the session before has left them, like the rows
    const decltype(LifeRecord::rows) rows;
    bool hasGame = false;       // it may have to come from another device
    double end = 0;             // when it is killed; 0 is never
    double left = 0, stays = 0; // when the last level was left, and how long he looks at the map before he stops
};
