#pragma once

#include "devices/Devices.h"
#include "foundation/NotBuilt.h"

// Sterilizes three kinds of tools; two of them stand side by side.
class DevicesSterilizer final : public Devices
{
public:
    bool _isNurse = false; // something is ready for her
    int ID_ItemIn = 0, ID_ItemFinish = 0;

    void SetSterilizer(int) { NotBuilt("the large sterilizers"); }
    void NurseTake() { NotBuilt("the large sterilizers"); }
};
