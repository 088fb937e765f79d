#include "devices/DevicesNeedlesPasteurize.h"

void DevicesNeedlesPasteurize::UsingBoostSuperMachine() {}

void DevicesNeedlesPasteurize::LoadInfo() {}

void DevicesNeedlesPasteurize::LoadLevelUp() {}

void DevicesNeedlesPasteurize::AddGroup() {}

void DevicesNeedlesPasteurize::PauseDevices() {}

void DevicesNeedlesPasteurize::StartPauseDevices() {}

void DevicesNeedlesPasteurize::OnFrame() {}

void DevicesNeedlesPasteurize::StartNeedlesPasteurize() {}

void DevicesNeedlesPasteurize::TakeNeedlesPasteuriz() {}
