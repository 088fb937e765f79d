#pragma once

#include "popups/PopWindowsBase.h"
#include "ui/Label.h"

// Shows how long the Fashion Week still lasts, and closes the popup with its end.
class WeekCountdown final : public Component
{
public:
    Ref<PopWindowsBase> popup;

    void OnEnable() override;

private:
    void Tick();

    RoutineHandle ticks;
};
FIELDS(WeekCountdown, popup)
