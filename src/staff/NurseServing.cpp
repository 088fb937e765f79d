#include "staff/NurseServing.h"

void NurseServing::NurseServe() {}

void NurseServing::CounterCheckup() {}

void NurseServing::MedicalRobot(DeviceSlot) {}

void NurseServing::NurseServeMedicineStore() {}

void NurseServing::TakeOxi(int, int) {}

void NurseServing::UsingBoostClearMachine() {}

void NurseServing::ResetMedicine() {}

Routine NurseServing::IELoadCleanBlanket()
{
    co_return;
}

Routine NurseServing::IEDelayCleanBlanket()
{
    co_return;
}

void NurseServing::BackToBedSide() {}
