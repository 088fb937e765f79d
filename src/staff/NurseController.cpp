#include "staff/NurseController.h"

#include "devices/StairAnimation.h"
#include "gameplay/ManagerHospital.h"
#include "hospital/NurseFashions.h"
#include "scene/Templates.h"

void NurseController::OnCreate()
{
    Nurse = Templates::Create(ManagerHospital::Instance->nurse.name, Object());
    Nurse->Position(PstartNurse->Position());
    Nurse->Scale(0.9f);
    nurseMovement = Nurse->Get<NurseMovement>();
}

void NurseController::Add(RouteCode, Ref<GameObject>) {}

void NurseController::LoadInfo() {}

void NurseController::RestartNurse() {}

void NurseController::StartMoveNurse() {}

void NurseController::SetPoint() {}

void NurseController::RemoveListPoint() {}

void NurseController::RemoveAllListPoint() {}

void NurseController::LoadAniRemoveAll() {}

void NurseController::LoadTxtClick() {}

void NurseController::NursePause() {}

void NurseController::LoadNursePause() {}

bool NurseController::GetHaveOrder(int) const
{
    return {};
}
