#pragma once

#include "devices/Devices.h"
#include "foundation/NotBuilt.h"

// Gives drinks to those who wait.
class DevicesWaterVending final : public Devices
{
public:
    void ServerCus() { NotBuilt("the vending machine"); }
    void NurseDevicesWaterVending() { NotBuilt("the vending machine"); }
};
