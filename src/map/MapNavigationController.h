#pragma once

#include "popups/PopWindowsBase.h"

// Leads from hospital to hospital.
class MapNavigationController final : public PopWindowsBase
{
public:
    int IDNewHos = 0; // shown as new
};
