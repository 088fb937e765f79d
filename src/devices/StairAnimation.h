#pragma once

#include "scene/ClipPlayer.h"

// Moving stairs, which the nurse rides.
class StairAnimation final : public Component
{
public:
    Ref<ClipPlayer> animation;

    void ActionAniUP() { animation->Play("up"); }
    void ActionAniDown() { animation->Play("down"); }
};
FIELDS(StairAnimation, animation)
