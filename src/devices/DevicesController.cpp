#include "devices/DevicesController.h"

#include "devices/DevicesBed.h"
void DevicesController::OnEnable()
{
    Instance = Ref<DevicesController>(this);
}

void DevicesController::OnDisable()
{
    if (Instance == Ref<DevicesController>(this))
        Instance = {};
}

Ref<Devices> DevicesController::Find(DeviceSlot slot) const
{
    const auto index = static_cast<std::size_t>(slot);
    return index < Devices_All.size() ? Devices_All[index] : Ref<Devices>();
}

Ref<DevicesBed> DevicesController::Bed(int number) const
{
    const auto index = static_cast<std::size_t>(number);
    return index < Devices_Bed.size() ? Devices_Bed[index] : Ref<DevicesBed>();
}

void DevicesController::RestartDevices() {}

void DevicesController::LoadUseBootRobotServiceStart() {}

bool DevicesController::CheckBedSOS() const
{
    return {};
}

bool DevicesController::HaveBed() const
{
    return {};
}
