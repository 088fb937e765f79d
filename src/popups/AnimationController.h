#pragma once

#include "foundation/SingletonPersistent.h"
#include "popups/MoveControl.h"

// Lets the icons of rewards fly over everything else.
class AnimationController final : public SingletonPersistent<AnimationController>
{
public:
    Ref<MoveControl> moveControl;

    void Move(const RewardFlight& flight, GiftMoveType moveType, int value)
    {
        moveControl->Move(flight, moveType, value);
    }
};
FIELDS(AnimationController, moveControl)
