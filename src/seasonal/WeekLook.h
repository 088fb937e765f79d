#pragma once

#include "core/Component.h"

// Dresses a screen for the month: its templates show the outfit of August's Fashion Week.
class WeekLook final : public Component
{
public:
    void OnCreate() override;
};
FIELDS(WeekLook)
