#pragma once

#include "devices/Devices.h"
#include "foundation/NotBuilt.h"

// The ECG: a patient goes there from his bed; the nurse brings him the result.
class DevicesECG final : public Devices
{
public:
    Ref<GameObject> PointCusStart, PointCus; // where the patient is put first, and where he stays
    float timeMove = 0, timeDeLay = 0;       // units per second, seconds

    int id_Stick = 0, id_Medicine = 0; // sickness and result

    void StartDevicesECG() { NotBuilt("the ECG"); }
    void NurseTakeDevicesECG() { NotBuilt("the ECG"); }
    void EndDevicesECG() { NotBuilt("the ECG"); }
};
FIELDS(DevicesECG, PointCusStart, PointCus, timeMove, timeDeLay)
