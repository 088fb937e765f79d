#include "staff/DoctorMovement.h"

void DoctorMovement::OnEnable() {}

void DoctorMovement::OnDisable() {}

void DoctorMovement::OnFrame() {}

void DoctorMovement::SelectBed(int) {}

void DoctorMovement::SetOnBed() {}

void DoctorMovement::LoadWork() {}

void DoctorMovement::StopLoadWork() {}

void DoctorMovement::ExitTimeLest() {}

void DoctorMovement::UsingBoostRocket() {}

void DoctorMovement::AniPause() {}

void DoctorMovement::AniMoveTo() {}

void DoctorMovement::AniGameWin() {}

void DoctorMovement::AniGameLose() {}

void DoctorMovement::DoctorGo() {}

void DoctorMovement::DoctorEnd() {}

void DoctorMovement::StartExamine() {}
