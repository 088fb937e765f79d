#include "devices/DevicesDrugstores.h"

void DevicesDrugstores::OnEnable()
{
    Instance = Ref<DevicesDrugstores>(this);
}

void DevicesDrugstores::OnDisable()
{
    if (Instance == Ref<DevicesDrugstores>(this))
        Instance = {};
}

void DevicesDrugstores::OnFrame() {}

void DevicesDrugstores::LoadInfo() {}

void DevicesDrugstores::LoadLevelUp() {}

void DevicesDrugstores::StartGetJob() {}

void DevicesDrugstores::FinishWork() {}

void DevicesDrugstores::PauseDevices() {}

void DevicesDrugstores::StartPauseDevices() {}
