#pragma once

#include "core/GameObject.h"

// Removes its object after some game time.
class SelfDestruction final : public Component
{
public:
    float time = 0; // seconds

    void OnFirstFrame() override { Object()->DestroyAfter(time); }
};
FIELDS(SelfDestruction, time)
