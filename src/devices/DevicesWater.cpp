#include "devices/DevicesWater.h"

void DevicesWater::UsingBoostSuperMachine() {}

void DevicesWater::LoadInfo() {}

void DevicesWater::LoadLevelUp() {}

void DevicesWater::AddGroup() {}

void DevicesWater::PauseDevices() {}

void DevicesWater::StartPauseDevices() {}

void DevicesWater::OnFrame() {}

void DevicesWater::StartWater() {}
