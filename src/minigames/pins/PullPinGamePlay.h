#pragma once

#include "minigames/pins/PullPinBase.h"

// A board in the ward: the nurse carries what has arrived to the bed.
class PullPinGamePlay final : public PullPinBase
{
protected:
    Routine Intro() override;
    Routine Win() override;
    Routine Lose() override;
};
FIELDS(PullPinGamePlay)
