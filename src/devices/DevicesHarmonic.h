#pragma once

#include "devices/Devices.h"
#include "foundation/NotBuilt.h"

// Ends bad weather, during which waiting costs twice the patience.
class DevicesHarmonic final : public Devices
{
public:
    bool isWeather = false;

    void StartDevicesHarmonic() { NotBuilt("the weather"); }
};
