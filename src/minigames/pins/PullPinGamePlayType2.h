#pragma once

#include "minigames/pins/PullPinBase.h"

// A board in the park: the nurse cheers.
class PullPinGamePlayType2 final : public PullPinBase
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
FIELDS(PullPinGamePlayType2)
