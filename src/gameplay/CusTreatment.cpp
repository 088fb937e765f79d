/*
 * Gives steps of a patient's treatment bodies without effect: a call leaves his lists, his bill
 * and his stage as they were.
 */
#include "gameplay/CusTreatment.h"

void CusTreatment::OnRelease(const PointerEvent&) {}

void CusTreatment::SetOnMouseDown() {}

void CusTreatment::SetCusOnBed(bool) {}

void CusTreatment::SetLayer(int) {}

void CusTreatment::SetBedSOS() {}

void CusTreatment::FinishCheckup() {}

Routine CusTreatment::FinishRobotCheckup(Ref<GameObject>, int, int)
{
    // The lone co_return is what makes this body a coroutine; without it, a function that promises
    // a Routine would run off its end with nothing to return.
    co_return;
}

void CusTreatment::DevicesCDFIFinish(int) {}

void CusTreatment::DevicesNoCarYesOrderFinish(int) {}

void CusTreatment::DevicesECGFinish() {}

void CusTreatment::ServeECGFinish() {}

void CusTreatment::LoadNurseServe(int) {}

void CusTreatment::LoadNurseDoctorCheckup(int) {}

void CusTreatment::MedicineFinish(int) {}

Routine CusTreatment::IeOffCusOrderCheckUP()
{
    co_return;
}

void CusTreatment::UseBoostRobotService(Vec2) {}

Routine CusTreatment::CusFinishOrder()
{
    co_return;
}

void CusTreatment::SaveNewPatient() {}

void CusTreatment::EnableEffectNewPatient() {}

void CusTreatment::SetCusCounterCheckup() {}

void CusTreatment::SetCusRobotCheckup() {}

void CusTreatment::CloseOrderMoments() {}

Routine CusTreatment::FinishServe()
{
    co_return;
}

Routine CusTreatment::IeOffCusOrder()
{
    co_return;
}
