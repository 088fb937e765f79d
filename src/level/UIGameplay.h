#pragma once

#include "core/Single.h"
#include "foundation/NotBuilt.h"

// What the player sees of a level besides its room: goal, clock and boosters.
class UIGameplay final : public Single<UIGameplay>
{
public:
    void PauseGame() { NotBuilt("the pause"); }
};
