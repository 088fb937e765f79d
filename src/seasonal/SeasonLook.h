#pragma once

#include "core/Component.h"

// Dresses a screen for the month: its templates show the pictures, the name and the outfit of August.
class SeasonLook final : public Component
{
public:
    void OnCreate() override;

    // Puts another number in place of the one with which a name ends: "-8" is such an end.
    static void Swap(std::string& name, std::string_view end, int number);
};
FIELDS(SeasonLook)
