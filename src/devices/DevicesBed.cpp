#include "devices/DevicesBed.h"

void DevicesBed::LoadInfo() {}

void DevicesBed::LoadLevelUp() {}

void DevicesBed::OnFrame() {}

void DevicesBed::OnPress(const PointerEvent&) {}

void DevicesBed::StartDevicesBed(Ref<CusObject>) {}

void DevicesBed::LoadBlanketBed() {}

void DevicesBed::Reset_Bed() {}

void DevicesBed::CleanBlanket() {}

void DevicesBed::AniReload() {}

void DevicesBed::EffCleanBed() {}

void DevicesBed::UsingBoostCleanMachine() {}

void DevicesBed::DelayClick() {}

void DevicesBed::ClickOrderDoctor() {}

void DevicesBed::ClickOrDerMachines() {}

void DevicesBed::LoadTubeTest(int) {}

void DevicesBed::OrderItemECG(int, bool) {}

void DevicesBed::LoadTubeOxi(bool) {}

void DevicesBed::OrderOxi(int) {}

void DevicesBed::TakeOrderOxi() {}

int DevicesBed::Order() const
{
    return {};
}
