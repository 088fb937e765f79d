#pragma once

#include "draw/DrawGroup.h"

// Shows what lies below it only inside its object's rectangle; touches outside don't reach it either.
class Mask final : public DrawGroup
{
public:
    void Change(DrawState& state, DrawList& list) override;
};
FIELDS(Mask)
