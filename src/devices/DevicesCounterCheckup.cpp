#include "devices/DevicesCounterCheckup.h"

void DevicesCounterCheckup::UsingBoostSuperMachine() {}

void DevicesCounterCheckup::LoadInfo() {}

void DevicesCounterCheckup::LoadLevelUp() {}

void DevicesCounterCheckup::PauseDevices() {}

void DevicesCounterCheckup::StartPauseDevices() {}

void DevicesCounterCheckup::OnFrame() {}

void DevicesCounterCheckup::StartDoctorCheckup() {}

void DevicesCounterCheckup::ResetDevices() {}

void DevicesCounterCheckup::ServeFinishOrder() {}

void DevicesCounterCheckup::ServeFinishOrderBoost() {}
