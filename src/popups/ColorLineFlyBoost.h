#pragma once

#include "core/GameObject.h"

enum class REWARD_TYPE;

// Gives the trail behind a flying reward its colour.
class ColorLineFlyBoost final : public Component
{
public:
    std::vector<Ref<GameObject>> LstObjFlyLine; // for coins, for gems, for all else, for lives

    void SetColor(REWARD_TYPE type);
};
FIELDS(ColorLineFlyBoost, LstObjFlyLine)
