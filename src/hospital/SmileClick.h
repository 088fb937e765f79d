#pragma once

#include "core/Component.h"

// The smile that a new item sends to the stars in the top bar.
class SmileClick final : public Component
{
public:
    void MoveTopbar(float timeMove);

private:
    void Arrive();
};
FIELDS(SmileClick)
