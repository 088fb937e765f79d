#include "devices/Devices.h"

void Devices::OnEnable() {}

void Devices::OnDisable() {}

void Devices::OnFirstFrame() {}

void Devices::OnRelease(const PointerEvent&) {}

void Devices::UsingBoostSuperMachine() {}

void Devices::ClickDevices() {}

void Devices::LoadLevel() {}

bool Devices::IsLocked() const
{
    return {};
}

int Devices::TableRevenue() const
{
    return {};
}

float Devices::WorkTime() const
{
    return {};
}

int Devices::Slots() const
{
    return {};
}

void Devices::StoreShownLevel() const {}

void Devices::ShowFirstUse() {}

Routine Devices::HideBubbleFirst()
{
    co_return;
}
