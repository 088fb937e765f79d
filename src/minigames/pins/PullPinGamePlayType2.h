#pragma once

#include "minigames/pins/PullPinBase.h"

// A board in the park: the nurse cheers.
class PullPinGamePlayType2 final : public PullPinBase
{
protected:
    Routine Intro() override;
    Routine Win() override;
    Routine Lose() override;
};
FIELDS(PullPinGamePlayType2)
