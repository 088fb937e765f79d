#pragma once

#include "devices/Devices.h"
#include "foundation/NotBuilt.h"

// The scanner: a patient goes there from his bed, and comes back.
class DevicesCDFI final : public Devices
{
public:
    Ref<GameObject> PointCusStart, PointCus; // where the patient is put first, and where he lies
    float timeDelayMove = 0;                 // seconds between the two

    void StartDevicesCDFI() { NotBuilt("the scanner"); }
    void Reset_DevicesCDFI() { NotBuilt("the scanner"); }
    void Playeff() {}
};
FIELDS(DevicesCDFI, PointCusStart, PointCus, timeDelayMove)
