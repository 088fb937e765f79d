#pragma once

#include "devices/Devices.h"
#include "foundation/NotBuilt.h"

// The desk where the nurse writes medical records.
class DevicesMedicalRecord final : public Devices
{
public:
    int id_Sick = 0, Id_Medicine = 0; // sickness and record

    void AddOrder(int) { NotBuilt("medical records"); } // sickness
    void LoadOrder() { NotBuilt("medical records"); }
    void StartMedicalRecord() { NotBuilt("medical records"); }
    void LoadBoostRobotService() { NotBuilt("medical records"); }
};
