#include "devices/DevicesTools.h"

void DevicesTools::LoadInfo() {}

void DevicesTools::LoadLevelUp() {}

void DevicesTools::AddGroup() {}

void DevicesTools::PauseDevices() {}

void DevicesTools::StartPauseDevices() {}

void DevicesTools::OnFrame() {}

void DevicesTools::StartTools() {}
