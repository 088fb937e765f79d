#pragma once

#include "devices/Devices.h"
#include "foundation/NotBuilt.h"

// Makes three things out of one medicine.
class DevicesSepara final : public Devices
{
public:
    void StartDevices() { NotBuilt("the separator"); }
    void NurseTake() { NotBuilt("the separator"); }
};
