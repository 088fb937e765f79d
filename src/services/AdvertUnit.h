#pragma once

#include "core/Component.h"
#include "services/StandInAdverts.h"

// Keeps one advert of its kind loaded. After a failure it tries again, ever more seldom.
class AdvertUnit
{
public:
    AdvertUnit(Component& owner, StandInAdverts::Kind kind) : owner(owner), kind(kind) {}

    int retryAttempt = 0; // failures in a row

    void Load();
    bool IsReady() const { return ready; }
    // False when there is none, or when it can't be shown: then nothing is called.
    bool Show(std::function<void(bool watched)> closed);

private:
    void OnLoaded(bool loaded);

    Component& owner;
    const StandInAdverts::Kind kind;
    bool ready = false;
};
