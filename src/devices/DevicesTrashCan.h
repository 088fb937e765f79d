#pragma once

#include "devices/Devices.h"

// The trash can opens and closes; what is thrown away is the nurse's affair.
class DevicesTrashCan final : public Devices
{
public:
    Ref<ClipPlayer> animator; // its state: open

    void StartAni();
    void OffAni();
};
FIELDS(DevicesTrashCan, animator)
