#pragma once

#include "core/Component.h"
#include "foundation/NotBuilt.h"

enum class REWARD_TYPE;

// Gives the trail behind a flying reward its colour.
class ColorLineFlyBoost final : public Component
{
public:
    void SetColor(REWARD_TYPE) { NotBuilt("trails of rewards"); }
};
