#pragma once

#include "devices/Devices.h"
#include "foundation/NotBuilt.h"

// The pharmacy counter with a queue of its own.
class DevicesMedicineStore final : public Devices
{
public:
    static inline Ref<DevicesMedicineStore> Instance;

    bool _isCheckInsFisrtCus = false, _isCheckStart = false, _isCusOrder = false;
    float _timeCreateCus = 0;
    std::vector<int> Lst_IdOrder;

    void UseBoostRobotService(Vec2) { NotBuilt("the pharmacy counter"); }
    void LoadNurseServe(int) { NotBuilt("the pharmacy counter"); }
    void NurseServeFinish() { NotBuilt("the pharmacy counter"); }
};
