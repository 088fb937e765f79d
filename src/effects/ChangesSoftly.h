#pragma once

#include "core/Component.h"
#include "draw/Afterimage.h"

// Its object covers much of the screen, and neither comes nor goes in a single frame.
class ChangesSoftly final : public Component
{
public:
    bool onlyGoes = false; // it has a way to come by itself

    void OnEnable() override
    {
        if (!onlyGoes)
            Afterimage::Leave();
    }
    void OnDisable() override { Afterimage::Leave(); }
};
FIELDS(ChangesSoftly, onlyGoes)
