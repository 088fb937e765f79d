#pragma once

#include "popups/PopWindowsBase.h"

// Shows beside its text how long the season still lasts.
class SeasonCountdown final : public Component
{
public:
    Ref<PopWindowsBase> popup; // sells something for the season, and closes with its end

    void OnEnable() override;

private:
    void Tick();

    RoutineHandle ticks;
};
FIELDS(SeasonCountdown, popup)
