#pragma once

#include "core/Component.h"

// Dresses a screen for the month: its templates show the pictures, the name and the outfit of August.
class SeasonLook final : public Component
{
public:
    void OnCreate() override;
};
FIELDS(SeasonLook)
