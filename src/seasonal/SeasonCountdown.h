#pragma once

#include "core/Component.h"

// Shows beside its text how long the season still lasts.
class SeasonCountdown final : public Component
{
public:
    void OnEnable() override;

private:
    void Tick();

    RoutineHandle ticks;
};
FIELDS(SeasonCountdown)
