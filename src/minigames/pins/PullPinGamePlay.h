#pragma once

#include "minigames/pins/PullPinBase.h"

// A board in the ward: the nurse carries what has arrived to the bed.
class PullPinGamePlay final : public PullPinBase
{
public:
    void LoadGameWin() override { StartRoutine(Win()); }
    void LoadGameLose() override { StartRoutine(Lose()); }

protected:
    Routine Intro() override;

private:
    Routine Win();
    Routine Lose();
};
FIELDS(PullPinGamePlay)
