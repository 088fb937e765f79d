#pragma once

#include "core/GameObject.h"
#include "foundation/NotBuilt.h"

// Moving stairs, which the nurse rides.
class StairAnimation final : public Component
{
public:
    void ActionAniUP() { NotBuilt("the stairs"); }
    void ActionAniDown() { NotBuilt("the stairs"); }
};
