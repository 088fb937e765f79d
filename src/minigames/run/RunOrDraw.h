#pragma once

#include "core/GameObject.h"

// Begins what was chosen: a figure to draw or, without one, a run.
class RunOrDraw final : public Component
{
public:
    Ref<GameObject> hud, run, board; // all off at first

    void OnCreate() override;
};
FIELDS(RunOrDraw, hud, run, board)
