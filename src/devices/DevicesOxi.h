#pragma once

#include "devices/Devices.h"
#include "foundation/NotBuilt.h"

// Fills oxygen tubes.
class DevicesOxi final : public Devices
{
public:
    void StartDevices() { NotBuilt("oxygen"); }
    void NurseTake() { NotBuilt("oxygen"); }
    void NurseReturn() { NotBuilt("oxygen"); }
};
