#pragma once

#include "minigames/run/MiniGameRunController.h"
#include "ui/TapArea.h"

// A lane to tap. It doesn't react while its area is off.
class MoveCusMinigame final : public Component
{
public:
    int id = 1; // from the top

    void OnPress(const PointerEvent&) override
    {
        if (Get<TapArea>()->Running() && MiniGameRunController::Instance->IsMoving())
            MiniGameRunController::Instance->ClickLine(id);
    }
};
FIELDS(MoveCusMinigame, id)
