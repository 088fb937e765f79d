#pragma once

#include "devices/Devices.h"
#include "foundation/NotBuilt.h"

// A robot that examines patients.
class DevicesMedicalRobot final : public Devices
{
public:
    Ref<GameObject> _point_CusCheckup, _point_FinishCheckup;
    int idBed = 0;
    bool _isCheckOrder = false;
    std::vector<int> Lst_IdOrder, lst_random;

    void StartDoctorCheckup() { NotBuilt("medical robots"); }
    void ResetDevices() { NotBuilt("medical robots"); }
    void ServeFinishOrder() { NotBuilt("medical robots"); }
    void ServeFinishOrderBoost() { NotBuilt("medical robots"); }
    void FinishBs() { NotBuilt("medical robots"); }
};
