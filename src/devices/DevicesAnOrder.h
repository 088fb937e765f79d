#pragma once

#include "devices/Devices.h"
#include "foundation/NotBuilt.h"

// A machine that a patient visits and that the nurse has to feed first.
class DevicesAnOrder final : public Devices
{
public:
    Ref<GameObject> PointCusStart, PointCus; // where the patient is put first, and where he stays
    float timeDelayMove = 0;                 // seconds between the two
    bool _isNurseTake = false;               // waits for the nurse

    void StartDevicesOrder() { NotBuilt("the inhaler"); }
    void StartDevices() { NotBuilt("the inhaler"); }
    void Reset_Devices() { NotBuilt("the inhaler"); }
    void Playeff() {}
};
FIELDS(DevicesAnOrder, PointCusStart, PointCus, timeDelayMove)
