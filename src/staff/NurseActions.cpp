#include "staff/NurseActions.h"

void NurseActions::FinishMedicalRecords() {}

void NurseActions::FindDevice() {}

bool NurseActions::TakeAtDevice()
{
    return {};
}

Routine NurseActions::IELoadDefault(float, bool)
{
    co_return;
}

Routine NurseActions::IELoadNoEvent()
{
    co_return;
}

void NurseActions::AniServer(const std::string&) {}

void NurseActions::TakeSupply(int) {}

void NurseActions::MedicalRecord() {}

void NurseActions::NeedlesPasteurize() {}

Routine NurseActions::CounterTest()
{
    co_return;
}

Routine NurseActions::TakeECG()
{
    co_return;
}

void NurseActions::Trash() {}

Routine NurseActions::IeCleanTray()
{
    co_return;
}

void NurseActions::Harmonic() {}
