#pragma once

#include "core/GameObject.h"

// Shows what a win pays at one difficulty.
class DifficultyRewards final : public Component
{
public:
    int difficult = 1;
    std::vector<Ref<GameObject>> cells; // one for each kind of reward, with a picture and a number

    void OnEnable() override { Show(difficult); }
    void Show(int value);
};
FIELDS(DifficultyRewards, difficult, cells)
