#pragma once

#include "core/Component.h"
#include "foundation/GameSetting.h"

// Tells the game which kind of scene it stands in.
class StateGameControl final : public Component
{
public:
    StateGame state = StateGame::None;

    void OnEnable() override { GameSetting::STATE_GAME = state; }
};
FIELDS(StateGameControl, state)
